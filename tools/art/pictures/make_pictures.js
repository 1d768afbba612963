// Makes the game's flags and icons from the art that is installed: flags as small PNG files, since some take long to
// draw, and icons as drawings that the game colours.
//
// node make_pictures.js LIST PATTERNS ICONS FLAGS OUTPUT

const { existsSync, mkdirSync, readFileSync, writeFileSync } = require("node:fs");
const { draw, makeEach, readTable } = require("../table/table.js");

const [list, patternFile, iconFile, flags, output] = process.argv.slice(2);
const { icons, height } = JSON.parse(readFileSync(iconFile, "utf8"));
const patterns = readFileSync(patternFile, "utf8");

function bodyOf(icon, colour) {
    if (!icons[icon]) throw new Error(`"${icon}": there is no such icon`);
    return icons[icon].body.replaceAll("currentColor", colour);
}

function makeIcon(name, icon) {
    const frame = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${height} ${height}">`;
    writeFileSync(`${output}/${name}.svg`, `${frame}${bodyOf(icon, "#fff")}</svg>\n`);
}

/// An icon in the middle of a pattern of two colours
function banner(patternWord, iconWord) {
    const [pattern, field, charge] = patternWord.split(":");
    const [icon, colour] = iconWord.split(":");
    if (!patterns.includes(`id="${pattern}"`)) throw new Error(`"${pattern}": there is no such pattern`);
    const emblem = `<g transform="translate(60 30) scale(${120 / height})">${bodyOf(icon, colour)}</g>`;
    return patterns
        .replaceAll('"field"', `"${field}"`)
        .replaceAll('"charge"', `"${charge}"`)
        .replace("</svg>", `<use xlink:href="#${pattern}"/>${emblem}</svg>`);
}

/// Beside this program lie the flags that the package doesn't have.
function flagFile(drawing) {
    const ours = `${__dirname}/${drawing}`;
    return existsSync(ours) ? ours : `${flags}/${drawing}`;
}

async function makePicture([name, drawing, emblem]) {
    if (emblem) await draw(banner(drawing, emblem), 240, 180, `${output}/${name}.png`);
    else if (drawing.endsWith(".svg")) await draw(readFileSync(flagFile(drawing)), 240, 180, `${output}/${name}.png`);
    else makeIcon(name, drawing);
}

mkdirSync(output, { recursive: true });
makeEach(readTable(list), makePicture);
