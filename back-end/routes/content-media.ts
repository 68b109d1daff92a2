/*
 * Draws the pictures and documents when they are asked for instead of reading them from disk. The
 * file name alone decides the result: a name ending in .pdf becomes a titled page, and other names
 * become an SVG drawing chosen by their number. The same name gives the same content, so the
 * answers can be cached for an hour.
 */
import type { BackEnd } from '../app.ts';

const PALETTES = [
  ['#f3dcc8', '#d9a58b', '#8a5a44'],
  ['#dcebe4', '#8fb8ad', '#3e6b5e'],
  ['#f5ecc9', '#c9b458', '#7a6a22'],
  ['#e6def2', '#a997c9', '#5b4a80'],
  ['#dce7f5', '#8aa9cf', '#3d5c85'],
];

const HEADERS = { 'cache-control': 'max-age=3600' };

/** The pictures and documents of the content library. */
export function addRoutes({ app }: BackEnd): void {
  app.get<{ Params: { file: string } }>('/media/content/:file', async ({ params: { file } }, reply) => {
    reply.headers(HEADERS);
    // 'price-list.pdf' gets the title 'price list'. For pictures the leading digits count, so
    // '9.svg' is 9, and a name without them gives 0.
    return file.endsWith('.pdf')
      ? reply.type('application/pdf').send(documentOf(file.slice(0, -4).replaceAll('-', ' ')))
      : reply.type('image/svg+xml').send(pictureOf(Number.parseInt(file, 10) || 0));
  });
}

/** A twig alone, or beside a bottle, a jar or a tube. */
function pictureOf(number: number): string {
  // Separate remainders vary the drawing. Number 9 takes the palette at index 4 (9 % 5), three
  // leaves (3 + 9 % 3) and the product at index 1 (9 % 4).
  const [paper, leaf, stem] = PALETTES[number % PALETTES.length];
  // Leaves climb the stem in steps of 34 and change sides: the first at 230 on the left, the next
  // at 196 on the right.
  const leaves = Array.from({ length: 3 + (number % 3) }, (_, index) => {
    const y = 230 - index * 34;
    const side = index % 2 ? 1 : -1;
    return `<path fill="${leaf}" d="M200 ${y}q${side * 40}-52 ${side * 92}-44q${side * -20} 56 ${side * -92} 44z"/>`;
  });
  // The stem grows with the leaves and ends above the top one: three leaves end it at 240 - 108 =
  // 132, while the last leaf starts at 162.
  const twig = `<path stroke="${stem}" stroke-width="5" stroke-linecap="round" d="M200 250V${240 - leaves.length * 36}"/>${leaves.join('')}`;
  const box = (x: number, y: number, width: number, height: number, fill: string, radius = 6): string =>
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
  // Later shapes cover earlier ones, so their order matters. The empty first entry means no
  // product, and the twig is then drawn at full size instead of being shrunk to the side.
  const product = [
    '',
    box(156, 60, 28, 44, stem) + box(130, 98, 80, 152, '#fff', 22) + box(144, 150, 52, 56, leaf),
    box(108, 138, 124, 30, stem) + box(102, 166, 136, 84, '#fff', 18) + box(130, 190, 80, 34, leaf),
    `<path fill="#fff" d="M124 62h92l-20 160h-52z"/>${box(146, 220, 48, 30, stem)}<circle cx="170" cy="126" r="22" fill="${leaf}"/>`,
  ][number % 4];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300"><path fill="${paper}" d="M0 0h400v300H0z"/>` +
    `<path fill="${leaf}" opacity=".35" d="M0 244h400v56H0z"/>` +
    `${product ? `<g transform="translate(112 62) scale(.75)">${twig}</g>${product}` : twig}</svg>`
  );
}

/** One page with a title. */
function documentOf(title: string): string {
  // Brackets and backslashes have a meaning inside a PDF string, so only ASCII letters, digits,
  // underscores and spaces stay. That also makes the character count used for Length equal to the
  // number of bytes.
  const text = `BT /F1 28 Tf 72 720 Td (${title.replace(/[^\w ]/g, '')}) Tj ET`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  // An object's number is its place in the list plus one. References such as `4 0 R` depend on
  // that order, so a new object belongs at the end.
  const body = objects.map((object, index) => `${index + 1} 0 obj${object}endobj\n`).join('');
  return `%PDF-1.4\n${body}trailer<</Root 1 0 R>>\n%%EOF`;
}
