import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';

const require = createRequire(import.meta.url);

const em = 1200;
const descent = 180; // centres a glyph on the capitals of a text beside it
const firstCode = 0xe900;

/** The font file of one entry of `iconFonts`. */
export function drawFont({ family, ...font }) {
  const glyphs = glyphCodes(font).map(
    ({ name, code }) =>
      `<glyph glyph-name="${name}" unicode="&#${code};" d="${outline(font.glyphs[name])}"/>`,
  );
  const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${family}" horiz-adv-x="${em}">
    <font-face font-family="${family}" units-per-em="${em}" ascent="${em - descent}" descent="${-descent}"/>
    ${glyphs.join('\n')}</font></defs></svg>`;
  const { buffer } = svg2ttf(svgFont, {
    ts: 0,
    copyright: 'Material Design Icons, Apache License 2.0',
    description: 'Icons of the wallet app',
    url: 'https://pictogrammers.com',
  });
  return Buffer.from(buffer);
}

/** The module that tells the app which character draws which glyph. */
export function writeGlyphTables(iconFonts) {
  const tables = Object.entries(iconFonts).map(([table, font]) => {
    const rows = glyphCodes(font).map((glyph) => `    { properties: ${JSON.stringify(glyph)} },\n`);
    return `export const ${table} = {\n  IcoMoonType: 'selection',\n  icons: [\n${rows.join('')}  ],\n} as const;\n`;
  });
  return tables.join('\n');
}

function glyphCodes({ codes, glyphs }) {
  const taken = new Set(Object.values(codes));
  let next = firstCode;
  return Object.keys(glyphs).map((name) => {
    if (codes[name]) return { name, code: codes[name] };
    while (taken.has(next)) next++;
    return { name, code: next++ };
  });
}

function outline(icon) {
  const svg = readFileSync(require.resolve(`@mdi/svg/svg/${icon}.svg`), 'utf8');
  const scale = em / 24;
  return svgpath(/ d="([^"]+)"/.exec(svg)[1])
    .scale(scale, -scale)
    .translate(0, em - descent)
    .toString();
}
