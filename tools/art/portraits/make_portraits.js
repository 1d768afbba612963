// Composes the portraits of the game's leaders from the parts of parts.svg, in front of their flags.
//
// node make_portraits.js PORTRAITS PARTS FRAME FLAGS OUTPUT

const { existsSync, mkdirSync, readFileSync } = require("node:fs");
const { draw, makeEach, readTable } = require("../table/table.js");

const [list, partFile, frameFile, flags, output] = process.argv.slice(2);
const table = readTable(list);
const frame = readFileSync(frameFile, "utf8");
const parts = readParts(readFileSync(partFile, "utf8"));
const skins = { s1: "#e9bd98", s2: "#dca67c", s3: "#c78d62", s4: "#a86f48", s5: "#86573a", dead: "#8fa56e" };

function readParts(drawings) {
    const groups = [...drawings.matchAll(/<g id="([\w-]+)"(?: class="(\w+)")?([^]*?<\/g>)/g)];
    return Object.fromEntries(groups.map(([, name, layer = "face", rest]) => [name, { layer, drawing: `<g${rest}` }]));
}

/// The colour in shade (by below 0), which is a little warmer, or in light.
function toned(colour, by) {
    const shaded = (value, channel) => value * (1 + by) * [1.02, 0.95, 0.97][channel];
    const lit = (value) => value + (255 - value) * by;
    const channels = colour.match(/\w\w/g).map((digits) => parseInt(digits, 16)).map(by < 0 ? shaded : lit);
    return "#" + channels.map((value) => Math.min(255, Math.round(value)).toString(16).padStart(2, "0")).join("");
}

function checkColour(colour) {
    if (!/^#[0-9a-f]{6}$/i.test(colour)) throw new Error(`"${colour}": a colour such as #b22234 is expected here`);
}

/// "cap:#334422:#aa2222" is the part in that colour with an accent; "s3" is the head in a colour of skin.
function partOf(word, [flag1, flag2]) {
    const [name, main = "#777777", accent = "#a8322c"] = (skins[word] ? `head:${skins[word]}` : word).split(":");
    if (!parts[name]) throw new Error(`"${word}": there is no such part`);
    [main, accent].forEach(checkColour);
    const tones = { main, dark: toned(main, -0.36), lite: toned(main, 0.3), accent, flag1, flag2 };
    const { layer, drawing } = parts[name];
    return { layer, drawing: drawing.replace(/"(\w+)"/g, (text, tone) => (tones[tone] ? `"${tones[tone]}"` : text)) };
}

/// No two faces are alike: the name tells how wide and how long one is.
function shapeOf(name) {
    const number = [...name].reduce((sum, letter) => (sum * 7 + letter.charCodeAt(0)) % 8192, 0);
    const width = 0.95 + (number % 12) / 100, length = 0.97 + (number % 7) / 70;
    return `translate(${100 - 100 * width} ${62 - 62 * length}) scale(${width} ${length})`;
}

function figureOf(name, chosen) {
    const layer = (wanted) => chosen.filter((part) => part.layer === wanted).map((part) => part.drawing).join("\n");
    const head = (side) => `<g transform="${shapeOf(name)}">${layer(side)}</g>`;
    return `${head("behind")}<g transform="translate(0 -9)">${layer("body")}</g>${head("face")}`;
}

function pictureOf(flag) {
    if (!flag) return "data:,";
    const file = `${flags}/${flag}.png`;
    if (!existsSync(file)) throw new Error(`"${flag}": there is no such flag`);
    return `data:image/png;base64,${readFileSync(file).toString("base64")}`;
}

/// The colours and parts of another portrait
function likeOf(name) {
    const found = table.find(({ words }) => words[0] === name);
    if (!found) throw new Error(`"${name}": there is no such portrait`);
    return found.words.slice(2);
}

async function makePortrait([name, flagWord, ...figureWords]) {
    const [colours, ...words] = figureWords[0] === "like" ? likeOf(figureWords[1]) : figureWords;
    if (!words.length) throw new Error(`"${name}": a flag, its two colours and parts are expected after it`);
    const flag = flagWord === "-" ? "" : flagWord;
    const flagColours = colours.split(",");
    flagColours.forEach(checkColour);
    const figure = figureOf(name, words.map((word) => partOf(word, flagColours)));
    const portrait = frame.replace("FLAG", pictureOf(flag)).replace("FIGURE", figure);
    await draw(portrait, 320, 320, `${output}/${name}.png`);
}

mkdirSync(output, { recursive: true });
makeEach(table, makePortrait);
