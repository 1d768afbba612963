// Makes the game's pictures from the art that is installed: flags as small PNG files, since some take long to draw, and
// icons as drawings that the game colours.
//
// node make_pictures.js LIST ICONS FLAGS OUTPUT

const { execFileSync } = require("node:child_process");
const { mkdirSync, readFileSync, writeFileSync } = require("node:fs");

const [list, iconFile, flags, output] = process.argv.slice(2);
const { icons, height } = JSON.parse(readFileSync(iconFile, "utf8"));

function makeFlag(name, drawing) {
    execFileSync("rsvg-convert", ["-w", "240", "-h", "180", `${flags}/${drawing}`, "-o", `${output}/${name}.png`]);
}

function makeIcon(name, icon) {
    if (!icons[icon]) throw new Error(`No icon "${icon}" for the picture "${name}"`);
    const body = icons[icon].body.replaceAll("currentColor", "#fff");
    const frame = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${height} ${height}">`;
    writeFileSync(`${output}/${name}.svg`, `${frame}${body}</svg>\n`);
}

mkdirSync(output, { recursive: true });
for (const line of readFileSync(list, "utf8").split("\n")) {
    const [name, drawing] = line.trim().split(/\s+/);
    if (!drawing || name === "#") continue;
    (drawing.endsWith(".svg") ? makeFlag : makeIcon)(name, drawing);
}
