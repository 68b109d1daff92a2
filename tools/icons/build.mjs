// Makes the icon font from the drawings that icons.json names: those of an open set, and our own in own/.
// Run by every build; it does nothing while its sources are older than its output.
import { createReadStream, existsSync } from 'node:fs';
import { mkdir, readFile, readdir, stat, writeFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const here = dirname(fileURLToPath(import.meta.url));
const root = join(here, '../..');
const drawings = join(root, 'node_modules/@phosphor-icons/core/assets');
const output = join(root, 'src/assets/icons');

/** The file of a drawing such as "heart" or "heart:fill". */
function drawingOf(source) {
  // "heart" leads to regular/heart.svg, but "heart:fill" to fill/heart-fill.svg: the files of
  // other weights carry the weight in their names.
  const [name, weight = 'regular'] = source.split(':');
  return join(drawings, weight, weight === 'regular' ? `${name}.svg` : `${name}-${weight}.svg`);
}

async function listIcons() {
  const icons = new Map(
    Object.entries(JSON.parse(await readFile(join(here, 'icons.json'), 'utf8'))).map(([name, source]) => [
      name,
      drawingOf(source),
    ]),
  );
  if (existsSync(join(here, 'own'))) {
    for (const file of (await readdir(join(here, 'own'))).filter(name => name.endsWith('.svg'))) {
      // These come after the open set, so an own drawing takes the place of one with the same
      // name.
      icons.set(basename(file, '.svg'), join(here, 'own', file));
    }
  }
  // Checked before any font is made, so that the error names all missing drawings at once.
  const missing = [...icons].filter(([, file]) => !existsSync(file));
  if (missing.length) {
    throw new Error(`No drawing for: ${missing.map(([name]) => name).join(', ')}`);
  }
  // An icon's place in this order decides its code point. Sorting by name makes that independent
  // of the order in icons.json or in the folder.
  return [...icons].sort(([a], [b]) => (a < b ? -1 : 1));
}

async function isUpToDate() {
  const css = join(output, 'icons.css');
  if (!existsSync(css)) {
    return false;
  }
  // This script is a source as well, so a change to how the font is made brings a new one. The
  // folder own/ may be absent and is then left out.
  const sources = [fileURLToPath(import.meta.url), join(here, 'icons.json'), join(here, 'own')];
  const times = await Promise.all(sources.filter(existsSync).map(async file => (await stat(file)).mtimeMs));
  return (await stat(css)).mtimeMs > Math.max(...times);
}

async function makeFont(icons) {
  // Loaded only here, so a build with nothing to do doesn't pay for these packages.
  const { SVGIcons2SVGFontStream } = await import('svgicons2svgfont');
  const { default: svg2ttf } = await import('svg2ttf');
  const { default: wawoff2 } = await import('wawoff2');

  const stream = new SVGIcons2SVGFontStream({ fontName: 'marlo-icons', fontHeight: 1024, normalize: true, log() {} });
  // The listeners are attached before the first drawing is written, and the promise settles once
  // the stream has ended or failed.
  const svg = new Promise((resolve, reject) => {
    const chunks = [];
    stream.on('data', chunk => chunks.push(chunk));
    stream.on('end', () => resolve(Buffer.concat(chunks.map(Buffer.from)).toString()));
    stream.on('error', reject);
  });
  icons.forEach(([name, file], index) => {
    const glyph = createReadStream(file);
    // Code points start at U+E000, in Unicode's private use area: the third icon, with index 2,
    // gets U+E002.
    glyph.metadata = { name, unicode: [String.fromCodePoint(0xe000 + index)] };
    stream.write(glyph);
  });
  stream.end();
  // SVG font to TTF to WOFF2. The fixed timestamp keeps the time of the build out of the font.
  return wawoff2.compress(Buffer.from(svg2ttf(await svg, { ts: 0 }).buffer));
}

export async function buildIcons() {
  if (await isUpToDate()) {
    return;
  }
  const icons = await listIcons();
  const font = Buffer.from(await makeFont(icons));
  // Must count just as makeFont does, from the same list, or a class would show another icon.
  // Index 16 gives the CSS escape \e010.
  const glyphs = icons.map(([name], index) => `.icon-${name}::before{content:'\\${(0xe000 + index).toString(16)}'}`);
  const css = `@font-face{font-family:'marlo-icons';src:url('./marlo-icons.woff2') format('woff2');font-display:block}
[class^='icon-'],[class*=' icon-']{font-family:'marlo-icons';font-style:normal;font-weight:400;line-height:1;speak:never;-webkit-font-smoothing:antialiased}
${glyphs.join('\n')}
`;
  await mkdir(output, { recursive: true });
  await writeFile(join(output, 'marlo-icons.woff2'), font);
  // Written last, because isUpToDate goes by the age of this file: if writing the font fails, the
  // next build tries again.
  await writeFile(join(output, 'icons.css'), css);
  console.log(`${icons.length} icons`);
}

// True only when the script is run by itself; the app's build imports buildIcons and calls it on
// its own.
if (process.argv[1] === fileURLToPath(import.meta.url)) {
  await buildIcons();
}
