// What the programs that make pictures from tables share.

const { execFile } = require("node:child_process");
const { readFileSync } = require("node:fs");
const { availableParallelism } = require("node:os");
const { basename } = require("node:path");

/// The words of each line of a table but for empty ones and remarks, and where they stand
exports.readTable = function (file) {
    const lines = readFileSync(file, "utf8").split("\n");
    const entries = lines.map((line, i) => ({ words: line.trim().split(/\s+/), place: `${basename(file)}:${i + 1}` }));
    return entries.filter(({ words }) => words[0] && !words[0].startsWith("#"));
};

/// Calls make(words) for each entry of a table, as many at a time as there are cores.
exports.makeEach = async function (table, make) {
    const open = [...table];
    async function work() {
        for (let entry = open.shift(); entry; entry = open.shift())
            await make(entry.words).catch((error) => {
                console.error(`${entry.place}: ${error.message}`);
                process.exit(1);
            });
    }
    await Promise.all(Array.from({ length: availableParallelism() }, work));
};

/// Draws an SVG text as a PNG file.
exports.draw = function (drawing, width, height, file) {
    return new Promise((done, fail) => {
        const options = ["-w", width, "-h", height, "-o", file];
        execFile("rsvg-convert", options, (error) => (error ? fail(error) : done())).stdin.end(drawing);
    });
};
