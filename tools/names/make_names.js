// Writes the names of countries, capitals and languages into the language files and leaves their other texts alone.
// Run: npm --prefix tools/names install && npm --prefix tools/names start
import fs from 'node:fs';

const folder = new URL('../../assets/languages/', import.meta.url);
const keys = fs.readFileSync(new URL('keys.txt', folder), 'utf8').trim().split('\n').map(line => line.split(' ')[0]);

// By language id; 34, 38 and 39 are no languages.
const locales = [
    , 'en', 'ar', 'he', 'es', 'tr', 'vi', 'ru', 'id', 'ro', 'fr', 'de', 'nl', 'it', 'pt-PT', 'zh-Hans', 'bn', 'sk', 'fa',
    'el', 'pl', 'zh-Hant', 'ur', 'ka', 'bs', 'sr', 'ms', 'hu', 'cs', 'lv', 'az', 'sq', 'uz', 'bg', , 'th', 'ko', 'hi',
    , , 'pt',
];

const countries = `AF AM AZ BH BD BT BN KH CN CY GE IN ID IR IQ IL JO JP KZ KW KG LA LB MY MV
    MN MM NP KP OM PK PS PH QA RU SA SG KR LK SY TW TJ TH TL TR TM AE UZ VN YE`.split(/\s+/);
const outsidePowers = { _GAMEDETX88: 'US', _GAMEDETX99: 'FR', _GAMEDETX100: 'DE', _GAMEDETX101: 'GB', _GAMEDETX102B: 'IT' };
const homeNations = `AF AL DZ AO AR AM AU AT AZ BS BH BD BB BY BE BZ BJ BT BO BA BW BR BN BG BF BI CV KH CM CA
    CF TD CL CN CO KM CD CG CR CI HR CU CY CZ DK DJ DO EC EG SV GQ ER EE SZ ET FJ FI FR GA GM
    GE DE GH GR GT GN GW GY HT HN HU IS IN ID IR IQ IE IL IT JM JP JO KZ KE XK KW KG LA LV LB
    LS LR LY LT LU MG MW MY MV ML MT MR MU MX MD MN ME MA MZ MM NA NP NL NZ NI NE NG KP MK NO
    OM PK PS PA PG PY PE PH PL PT QA RO RU RW LC WS ST SA SN RS SC SL SG SK SI SB SO ZA KR SS
    ES LK SD SR SE CH SY TW TJ TZ TH TL TG TT TN TR TM UG UA AE GB US UY UZ VU VE VN YE ZM ZW`.split(/\s+/);

// Shorter or better known than CLDR's.
const commonNames = {
    ar: { TL: 'تيمور الشرقية' },
    az: { US: 'ABŞ' },
    bg: { BN: 'Бруней' },
    bn: { Tbilisi: 'তিবিলিসি' },
    de: { BN: 'Brunei', TL: 'Osttimor' },
    el: { Beirut: 'Βηρυτός' },
    en: { CD: 'DR Congo', CG: 'Congo', CI: 'Ivory Coast', LC: 'Saint Lucia', TR: 'Turkey' },
    hi: { GB: 'ब्रिटेन', TR: 'तुर्की', US: 'अमेरिका' },
    ka: { US: 'აშშ' },
    lv: { US: 'ASV' },
    ro: { US: 'Statele Unite' },
    ru: { KR: 'Южная Корея', US: 'Соединённые Штаты' },
    sk: { PS: 'Palestína' },
    tr: { US: 'ABD' },
    ur: { GQ: 'استوائی گنی', HN: 'ہونڈوراس', US: 'امریکہ' },
    uz: { US: 'AQSH' },
    vi: { AE: 'UAE' },
    'zh-Hans': { AE: '阿联酋' },
    'zh-Hant': { AE: '阿聯' },
};

// Time zones are named after cities. The capitals that name none are in capitals.tsv.
const zonesOfCapitals = {
    AF: 'Kabul', AM: 'Yerevan', AZ: 'Baku', BD: 'Dhaka', BT: 'Thimphu', KH: 'Phnom_Penh', CY: 'Nicosia', GE: 'Tbilisi',
    ID: 'Jakarta', IR: 'Tehran', IQ: 'Baghdad', IL: 'Jerusalem', JO: 'Amman', JP: 'Tokyo', KG: 'Bishkek',
    LA: 'Vientiane', LB: 'Beirut', MY: 'Kuala_Lumpur', MN: 'Ulaanbaatar', NP: 'Katmandu', KP: 'Pyongyang', OM: 'Muscat',
    PH: 'Manila', RU: 'Moscow', SA: 'Riyadh', SG: 'Singapore', KR: 'Seoul', LK: 'Colombo', SY: 'Damascus',
    TW: 'Taipei', TJ: 'Dushanbe', TH: 'Bangkok', TL: 'Dili', TM: 'Ashgabat', UZ: 'Tashkent',
};
const [capitalColumns, ...capitalRows] = fs.readFileSync(new URL('capitals.tsv', import.meta.url), 'utf8')
    .trim().split('\n').map(line => line.split('\t'));

function cldr(part, locale, file) {
    const url = new URL(`node_modules/cldr-${part}-full/main/${locale}/${file}.json`, import.meta.url);
    return JSON.parse(fs.readFileSync(url)).main[locale];
}

function countryIn(locale) {
    const { territories } = cldr('localenames', locale, 'territories').localeDisplayNames;
    return code => {
        const name = commonNames[locale]?.[code] ?? territories[code === 'PS' ? 'PS-alt-short' : code];
        // "Myanmar (Burma)" is short without its older name; the two Congos need their additions.
        const short = ['CD', 'CG'].includes(code) ? name : name.replace(/ \(.*\)$/, '');
        return locale === 'en' ? short.replace('&', 'and') : short;
    };
}

function capitalIn(locale, id) {
    const zones = cldr('dates', locale, 'timeZoneNames').dates.timeZoneNames.zone;
    const others = capitalRows.find(row => row[0] === String(id));
    return code => {
        const zone = zonesOfCapitals[code];
        if (!zone) return others[capitalColumns.indexOf(code)];
        return commonNames[locale]?.[zone] ?? (zones.Asia[zone] ?? zones.Europe[zone])?.exemplarCity ?? zone.replace('_', ' ');
    };
}

function languageIn(locale) {
    const { languages } = cldr('localenames', locale, 'languages').localeDisplayNames;
    const { scripts } = cldr('localenames', locale, 'scripts').localeDisplayNames;
    return code => {
        const [language, script] = code.split('-');
        const name = languages[code === 'pt-PT' ? 'pt' : code] ?? `${languages[language]} (${scripts[script]})`;
        // They stand alone in menus and lists. Georgian has capitals, but no word begins with one.
        const [first, ...rest] = name;
        return locale === 'ka' ? name : first.toLocaleUpperCase(locale) + rest.join('');
    };
}

function namesIn(locale, id) {
    const [country, capital, language] = [countryIn(locale), capitalIn(locale, id), languageIn(locale)];
    return Object.fromEntries([
        ...countries.map((code, i) => [`_COUNTYID${i + 1}`, country(code)]),
        ...countries.map((code, i) => [`_CAPITAL${i + 1}`, capital(code)]),
        ...homeNations.map((code, i) => [`_COUNTYIDONLINE${i + 1}`, country(code)]),
        ...Object.entries(outsidePowers).map(([key, code]) => [key, country(code)]),
        ...Object.entries(locales).slice(0, 36).map(([i, code]) => [`_TEXT_LANG_${i}`, language(code)]),
    ]);
}

const escaped = text => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

function writtenTexts(file) {
    const xml = fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : '';
    return Object.fromEntries([...xml.matchAll(/<string name="(.*?)">(.*?)<\/string>/gs)].map(([, key, text]) => [key, text]));
}

locales.forEach((locale, id) => {
    const file = new URL(`${String(id).padStart(2, '0')}-${locale}.xml`, folder);
    const texts = writtenTexts(file);
    for (const [key, name] of Object.entries(namesIn(locale, id))) texts[key] = escaped(name);
    const lines = keys.filter(key => texts[key]).map(key => `<string name="${key}">${texts[key]}</string>\n`);
    fs.writeFileSync(file, `<?xml version="1.0" encoding="utf-8"?>\n<resources>\n${lines.join('')}</resources>\n`);
});
