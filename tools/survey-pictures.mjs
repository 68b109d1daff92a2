// Draws the survey's pictures, light and dark, into src/assets/img: node tools/survey-pictures.mjs
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { installChromium, root } from './setup.mjs';

/**
 * Each key is a suffix of the file name: '' leads to survey-night.png, '-dark' to
 * survey-night-dark.png. `line` colours the strokes, and every other key becomes a class that
 * shapes name as their fill. Both themes need the same keys, since a shape whose class has no rule
 * stays unfilled.
 */
const THEMES = {
  '': { line: '#1d6b66', paper: '#ffffff', tint: '#e2efed', leaf: '#9fd0c7', warm: '#f3b08f', gold: '#f6d27a' },
  '-dark': { line: '#7fcfc6', paper: '#1f2728', tint: '#20383a', leaf: '#2f6f69', warm: '#c97b58', gold: '#c99a3c' },
};

/**
 * `fill` takes class names, not a colour, and may hold two, as in 'gold flat'. Without it the
 * shape inherits `fill: none` from the svg and shows its stroke alone.
 */
const path = (d, fill) => `<path d="${d}"${fill ? ` class="${fill}"` : ''}/>`;
const circle = (x, y, r, fill) => `<circle cx="${x}" cy="${y}" r="${r}" class="${fill}"/>`;
/**
 * x and y are the top left corner. The stroke is centred on the edge, so it reaches 1.75 units
 * beyond the box.
 */
const box = (x, y, width, height, fill, round = 6) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" class="${fill}"/>`;
/**
 * Runs from x - 5 to x + 6, so its middle lies half a unit right of x: at 95.5 it is centred in a
 * circle at 96.
 */
const tick = (x, y) => path(`M${x - 5} ${y}l4 4 7-8`);
/**
 * A star with four points, each r from the centre. All four curves have the centre as their
 * control point, which draws the sides inwards.
 */
const sparkle = (x, y, r = 7) =>
  path(`M${x} ${y - r}q0 ${r} ${r} ${r}q${-r} 0 ${-r} ${r}q0 ${-r} ${-r} ${-r}q${r} 0 ${r} ${-r}z`, 'gold flat');
/** Stands on y. */
const person = (x, y, size, fill) =>
  path(`M${x - size} ${y}v-4a${size} ${size} 0 0 1 ${2 * size} 0v4z`, fill) +
  circle(x, y - size * 1.6 - 9, size * 0.6, 'paper');
/** Grows from x, y; at 0 degrees upwards. */
const leaf = (x, y, degrees, size, fill = 'leaf') =>
  `<g transform="translate(${x} ${y}) rotate(${degrees})">${path(
    `M0 0q${-size * 0.6} ${-size * 0.55} 0 ${-size}q${size * 0.6} ${size * 0.45} 0 ${size}z`,
    fill,
  )}</g>`;
/**
 * Each ray is a vertical line above the centre, turned clockwise about it. `from` has to exceed
 * the radius of the disc to leave a gap: 38 against 27 at midday.
 */
const rays = (x, y, from, to, degrees) =>
  degrees.map(turn => `<path transform="rotate(${turn} ${x} ${y})" d="M${x} ${y - from}V${y - to}"/>`).join('');
/**
 * x and y are the left end of the flat base, which is 34 wide; the left arc bulges 11 further out.
 */
const cloud = (x, y) => path(`M${x} ${y}a11 11 0 0 1 0-22a16 16 0 0 1 31-2a12 12 0 0 1 3 24z`, 'paper');
/**
 * Things stand at y = 152, such as a box at 82 that is 70 high. The dashes mirror each other about
 * x = 120.
 */
const GROUND = path('M44 152h152M28 152h6M206 152h6');

/**
 * Parts are painted in their order, so a later one covers an earlier one: in `grow-team` the
 * middle person comes last and stands in front. Coordinates are units of the 240 by 180 view box,
 * with y growing downwards.
 */
const PICTURES = {
  beginner: [
    circle(176, 46, 17, 'gold flat'),
    path('M120 106V74'),
    leaf(120, 88, -58, 42),
    leaf(120, 76, 42, 48),
    path('M96 118h48l-7 34h-34z', 'warm'),
    box(90, 105, 60, 14, 'paper', 4),
    sparkle(68, 48),
    GROUND,
  ],
  builder: [
    ...[62, 100, 138].map((x, index) => box(x, 126, 38, 26, index === 1 ? 'leaf' : 'paper', 4)),
    box(81, 100, 38, 26, 'leaf', 4),
    box(119, 100, 38, 26, 'paper', 4),
    `<g transform="rotate(-12 120 62)">${box(101, 46, 38, 26, 'warm', 4)}${path('M110 28v8M120 24v12M130 28v8')}</g>`,
    sparkle(170, 64, 9),
    sparkle(70, 76),
    GROUND,
  ],
  leader: [
    path('M156 152V24'),
    path('M156 26h42l-10 14 10 14h-42z', 'gold'),
    person(62, 152, 19, 'leaf'),
    person(182, 152, 17, 'leaf'),
    box(88, 126, 62, 26, 'paper', 4),
    person(119, 126, 25, 'warm'),
    sparkle(72, 56),
    GROUND,
  ],
  'grow-sales': [
    path('M68 88h68l5 64H63z', 'warm'),
    path('M86 100V80a16 16 0 0 1 32 0v20'),
    box(146, 140, 40, 12, 'gold'),
    box(149, 128, 40, 12, 'gold'),
    box(145, 116, 40, 12, 'gold'),
    path('M146 78l14-18 12 8 20-30M176 39l16-2 3 16'),
    sparkle(58, 56),
    GROUND,
  ],
  'grow-team': [
    person(74, 152, 23, 'leaf'),
    person(166, 152, 23, 'warm'),
    person(120, 152, 30, 'paper'),
    circle(176, 52, 17, 'gold'),
    path('M176 44v16M168 52h16'),
    sparkle(70, 56),
    GROUND,
  ],
  'what-to-do': [
    box(74, 32, 92, 120, 'paper', 10),
    box(102, 23, 36, 17, 'warm'),
    ...[64, 94, 124].map((y, row) => circle(96, y, 11, row < 2 ? 'leaf' : 'gold') + path(`M116 ${y}h${34 - row * 6}`)),
    tick(95.5, 64),
    tick(95.5, 94),
    sparkle(186, 64, 9),
    sparkle(54, 100),
    GROUND,
  ],
  'side-hustle': [
    path('M122 100h8a15 15 0 0 1 0 30h-10'),
    path('M58 90h64v36a26 26 0 0 1-26 26H84a26 26 0 0 1-26-26z', 'warm'),
    path('M80 76q-8-9 0-18t0-18M100 76q-8-9 0-18t0-18'),
    box(154, 82, 40, 70, 'paper', 8),
    circle(174, 114, 12, 'leaf'),
    tick(173.5, 114),
    sparkle(158, 52),
    GROUND,
  ],
  growth: [
    box(58, 124, 32, 28, 'paper', 4),
    box(98, 102, 32, 50, 'leaf', 4),
    box(138, 76, 32, 76, 'warm', 4),
    path('M154 76V52'),
    leaf(154, 62, -58, 28),
    leaf(154, 54, 40, 32),
    path('M58 100q34-6 52-38M96 64l15-4 4 15'),
    sparkle(192, 84),
    GROUND,
  ],
  'full-time': [
    circle(176, 46, 21, 'gold'),
    path('M176 35v11l8 5'),
    path('M96 82V72a8 8 0 0 1 8-8h24a8 8 0 0 1 8 8v10'),
    box(62, 82, 108, 70, 'warm', 10),
    path('M62 108q54 20 108 0'),
    box(107, 109, 18, 18, 'paper', 4),
    sparkle(62, 54),
    GROUND,
  ],
  'early-bird': [
    path('M106 152a42 42 0 0 1 84 0z', 'gold'),
    rays(148, 152, 54, 66, [-30, 0, 30, 60]),
    path('M70 134v18M82 134v18'),
    path('M96 90l12 4-12 6z', 'gold'),
    path('M38 102l26 4v-10a16 16 0 0 1 33 0v14a24 24 0 0 1-24 24q-28 0-35-32z', 'warm'),
    path('M60 116q10 10 20-1M86 93v.5'),
    path('M122 52q8-8 14 0q6-8 14 0M158 36q6-6 10 0q4-6 10 0'),
    GROUND,
  ],
  midday: [
    circle(120, 68, 27, 'gold'),
    rays(120, 68, 38, 49, [0, 45, 90, 135, 180, 225, 270, 315]),
    path('M44 152q38-46 92 0z', 'leaf'),
    path('M104 152q46-38 92 0z', 'paper'),
    cloud(156, 108),
    GROUND,
  ],
  night: [
    path('M160 24a32 32 0 1 0 32 44a28 28 0 0 1-32-44z', 'gold'),
    box(62, 108, 64, 44, 'paper', 2),
    path('M54 110l40-34 40 34z', 'warm'),
    box(84, 121, 20, 18, 'gold', 3),
    path('M160 152v-14'),
    leaf(160, 142, 0, 36),
    sparkle(100, 40, 9),
    sparkle(66, 62, 6),
    sparkle(194, 102, 6),
    GROUND,
  ],
  outtro: [
    path(
      'M66 40h72a14 14 0 0 1 14 14v32a14 14 0 0 1-14 14H92l-20 18v-18h-6a14 14 0 0 1-14-14V54a14 14 0 0 1 14-14z',
      'paper',
    ),
    path('M88 61v3M114 61v3M85 76q16 15 32 0'),
    path(
      'M138 88h42a12 12 0 0 1 12 12v26a12 12 0 0 1-12 12h-2v15l-18-15h-22a12 12 0 0 1-12-12v-26a12 12 0 0 1 12-12z',
      'warm',
    ),
    path('M159 126l-13-13a8 8 0 0 1 13-9a8 8 0 0 1 13 9z', 'paper'),
    sparkle(178, 50, 11),
    sparkle(92, 138, 8),
    sparkle(42, 112, 6),
  ],
};

/**
 * The tinted disc comes first and so lies behind all parts. The svg has no size of its own and
 * takes the page's width; without `margin: 0` it would be shifted and cut off.
 */
const svgOf = (parts, { line, ...fills }) => `<style>
  body { margin: 0 }
  svg { display: block; fill: none; stroke: ${line}; stroke-width: 3.5; stroke-linecap: round; stroke-linejoin: round }
  .flat { stroke: none }
  ${Object.entries(fills)
    .map(([name, colour]) => `.${name} { fill: ${colour} }`)
    .join('')}
</style><svg viewBox="0 0 240 180">${circle(120, 90, 84, 'tint flat')}${parts.join('')}</svg>`;

const browser = await chromium.launch({ executablePath: installChromium() });
/**
 * Three times the view box in both directions, so the drawing fills the picture exactly and a unit
 * is 3 pixels. Another ratio would crop it or leave an empty strip.
 */
const page = await browser.newPage({ viewport: { width: 720, height: 540 } });
for (const [name, parts] of Object.entries(PICTURES)) {
  // All pictures share one page, so each has to be saved before the next replaces it.
  for (const [suffix, theme] of Object.entries(THEMES)) {
    await page.setContent(svgOf(parts, theme));
    // Keeps what lies outside the disc and the shapes transparent, instead of the browser's white.
    await page.screenshot({ path: join(root, `src/assets/img/survey-${name}${suffix}.png`), omitBackground: true });
  }
}
await browser.close();
