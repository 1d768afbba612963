// Makes the game's flags and icons from the art that is installed: flags as small PNG files, since some take long to
// draw, and icons as drawings that the game colours.
//
// node make_pictures.js LIST ICONS FLAGS OUTPUT

const { execFile } = require("node:child_process");
const { mkdirSync, readFileSync, writeFileSync } = require("node:fs");
const { availableParallelism } = require("node:os");
const { promisify } = require("node:util");

const [list, iconFile, flags, output] = process.argv.slice(2);
const { icons, height } = JSON.parse(readFileSync(iconFile, "utf8"));

function makeFlag(name, drawing) {
    const size = ["-w", "240", "-h", "180"];
    return promisify(execFile)("rsvg-convert", [...size, `${flags}/${drawing}`, "-o", `${output}/${name}.png`]);
}

function makeIcon(name, icon) {
    if (!icons[icon]) throw new Error(`No icon "${icon}" for the picture "${name}"`);
    const body = icons[icon].body.replaceAll("currentColor", "#fff");
    const frame = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${height} ${height}">`;
    writeFileSync(`${output}/${name}.svg`, `${frame}${body}</svg>\n`);
}

async function makeNext(lines) {
    for (let line = lines.pop(); line; line = lines.pop()) {
        const [name, drawing] = line.split(/\s+/);
        await (drawing.endsWith(".svg") ? makeFlag : makeIcon)(name, drawing);
    }
}

mkdirSync(output, { recursive: true });
const lines = readFileSync(list, "utf8").split("\n").filter((line) => /^\w/.test(line));
Promise.all(Array.from({ length: availableParallelism() }, () => makeNext(lines))).catch((error) => {
    console.error(error.message);
    process.exit(1);
});
