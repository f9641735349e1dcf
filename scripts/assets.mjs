/** Draws the icon fonts and every picture of the app from their small sources; what is up to date stays as it is. */
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { basename, dirname, extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { editions } from './assets/editions.mjs';
import { iconFonts } from './assets/icons.mjs';

// This runs before every start and test, so what draws is loaded only when there is something to draw.
const fonts = () => import('./assets/fonts.mjs');
const logos = () => import('./assets/logos.mjs');
const painter = () => import('sharp');

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const outdated = [...fontFiles(), ...editionFiles(), ...pictureFiles()].filter(isOutdated);
await Promise.all(outdated.map(async ({ file, draw }) => save(file, await draw())));
if (outdated.length) console.log(`Drew ${outdated.length} icon fonts and pictures.`);

function fontFiles() {
  const folder = 'Component/Resources/Generated';
  const sources = ['scripts/assets/icons.mjs', 'scripts/assets/fonts.mjs'];
  return [
    { file: `${folder}/glyphs.ts`, sources, draw: async () => (await fonts()).writeGlyphTables(iconFonts) },
    ...Object.values(iconFonts).map((font) => ({
      file: `${folder}/${font.family}.ttf`,
      sources,
      draw: async () => (await fonts()).drawFont(font),
    })),
  ];
}

/** An SVG of the operator's own, beside where the picture goes, counts for more than our drawing. */
function editionFiles() {
  const sources = ['scripts/assets/editions.mjs', 'scripts/assets/logos.mjs'];
  return editions.flatMap((edition) =>
    ['color-logo.png', 'white-logo.png', 'ic_launcher.png', 'ic_notification.png', edition.splash].map(
      (name) => {
        const file = `Component/Resources/Images/${edition.folder}/${name}`;
        const own = file.replace(/\w+$/, 'svg');
        return existsSync(own)
          ? { file, sources: [own], draw: () => paint(readFileSync(own), file) }
          : { file, sources, draw: async () => paint((await logos()).drawLogo(name, edition), file) };
      },
    ),
  );
}

/** Every SVG among the app's folders becomes a PNG beside it. */
function pictureFiles() {
  const sources = readdirSync('Component', { recursive: true }).filter((name) => name.endsWith('.svg'));
  return sources.flatMap((name) => {
    const source = join('Component', name);
    // A map shows a pin at the picture's own size, so the pin comes once for each density of screen.
    const densities = basename(name) === 'map_pin.svg' ? { '': 1, '@2x': 2, '@3x': 3 } : { '': 1 };
    return Object.entries(densities).map(([suffix, density]) => {
      const file = source.replace(/\.svg$/, `${suffix}.png`);
      return { file, sources: [source], draw: () => paint(readFileSync(source), file, density) };
    });
  });
}

async function paint(svg, file, density = 1) {
  const { default: sharp } = await painter();
  const picture = sharp(Buffer.from(svg), { density: 72 * density });
  return extname(file) === '.jpg'
    ? picture.jpeg({ quality: 85, mozjpeg: true }).toBuffer()
    : picture.png({ palette: true, effort: 10 }).toBuffer();
}

function isOutdated({ file, sources }) {
  const drawn = statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  // A picture that is moved here keeps its old time of writing.
  return [...sources, 'scripts/assets.mjs'].some((source) => statSync(source).ctimeMs > drawn);
}

/** A file appears whole or not at all: a start and a test may draw at the same time, or be stopped half-way. */
function save(file, content) {
  const unfinished = join(dirname(file), `${process.pid}-${basename(file)}`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(unfinished, content);
  renameSync(unfinished, file);
}
