import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const require = createRequire(import.meta.url);
const { parse } = require('opentype.js');
const fontFile = require.resolve('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf');
const font = parse(readFileSync(fontFile).buffer);

const markSize = 48;

/** One picture of an edition, as SVG. */
export function drawLogo(file, { name, splash, brand, accent, mark }) {
  const onBrand = { line: '#fff', accent };
  switch (file) {
    case 'color-logo.png':
      return logo(name, mark, { line: brand, accent });
    case 'white-logo.png':
      return logo(name, mark, { line: '#fff', accent: '#fff', accentOpacity: 0.7 });
    case 'ic_launcher.png':
      return launcher(mark, onBrand, brand);
    case 'ic_notification.png':
      return svg(96, 96, '-2 -2 52 52', drawMark(mark, { line: '#fff', accent: '#fff' }));
    case splash:
      return splashPage(name, mark, onBrand, brand);
    default:
      throw new Error(`No drawing for ${file}`);
  }
}

function logo(name, mark, colours) {
  const text = wordmark(name, 45); // a larger Q would lose its tail
  const width = Math.ceil(markSize + 10 + text.width);
  return svg(
    width * 2.5,
    markSize * 2.5,
    `0 0 ${width} ${markSize}`,
    drawMark(mark, colours) + place(markSize + 10, markSize / 2, 1, text.draw(colours.line)),
  );
}

function launcher(mark, colours, ground) {
  return svg(
    512,
    512,
    '0 0 512 512',
    backdrop(512, 512, ground) + place(136, 136, 5, drawMark(mark, colours)),
  );
}

function splashPage(name, mark, colours, ground) {
  const [width, height] = [1080, 2160];
  const text = wordmark(name, 125);
  const scale = 6;
  const markAt = [(width - markSize * scale) / 2, height / 2 - 240];
  const textAt = [(width - text.width) / 2, height / 2 + 190];
  return svg(
    width,
    height,
    `0 0 ${width} ${height}`,
    backdrop(width, height, ground) +
      place(...markAt, scale, drawMark(mark, colours)) +
      place(...textAt, 1, text.draw('#fff')),
  );
}

/** Large soft rings in flat tones: calm to look at, and small as a file. */
function backdrop(width, height, ground) {
  const rings = [0.95, 0.7, 0.45].map(
    (part) => `<circle cx="${width}" cy="0" r="${width * part}" fill="#fff" fill-opacity=".05"/>`,
  );
  return `<path d="M0 0h${width}v${height}H0z" fill="${ground}"/>${rings.join('')}
    <circle cx="0" cy="${height}" r="${width * 0.6}" fill="#000" fill-opacity=".07"/>`;
}

function drawMark([line, accentLine], { line: colour, accent, accentOpacity = 1 }) {
  return `<g fill="none" stroke-width="8" stroke-linecap="round" stroke-linejoin="round">
    <path d="${line}" stroke="${colour}"/>
    <path d="${accentLine}" stroke="${accent}" stroke-opacity="${accentOpacity}"/></g>`;
}

/** The name as outlines, so that no font of this machine is asked for; its capitals stand centred on the line y = 0. */
function wordmark(name, size) {
  const { unitsPerEm, tables } = font;
  const scale = size / unitsPerEm;
  const path = font.getPath(name, 0, tables.os2.sCapHeight / 2, unitsPerEm); // whole numbers, exact at any size
  const { x1, x2 } = path.getBoundingBox();
  return {
    width: (x2 - x1) * scale,
    draw: (colour) =>
      place(-x1 * scale, 0, scale, `<path d="${path.toPathData({ flipY: false })}" fill="${colour}"/>`),
  };
}

const place = (x, y, scale, content) => `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

const svg = (width, height, viewBox, content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${content}</svg>`;
