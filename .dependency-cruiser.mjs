/** Imports run downwards only: src → lazy → shared → ui-kit → core. */
const layers = [
  ['core', '^libs/core/'],
  ['ui-kit', '^libs/ui-kit/'],
  ['shared', '^libs/shared/'],
  ['lazy', '^libs/lazy/'],
  ['src', '^src/'],
];

/** And inside core: components → store → services → classes, constants → utils. */
const inCore = folders => `^libs/core/src/(${folders})/`;
/**
 * Runs from the lowest layer to the highest, because lookDown reads a layer's rank from its
 * position alone. A name may hold several folders: 'classes|constants' becomes the one path
 * ^libs/core/src/(classes|constants)/, so those two may import each other. The components must
 * stay last, since the rule exceptions-read-the-store-only takes its target from the last entry.
 */
const coreLayers = [
  ['utils', inCore('utils')],
  ['records', inCore('classes|constants')],
  ['services', inCore('services')],
  ['store', inCore('store')],
  ['components', inCore('abstracts|components|directives|guards|interceptors|modules|pipes')],
];

/** The few that may look up, into the store alone. */
const readsTheStore = [
  // the members of a list follow from the stored tasks
  'services/campaigns/campaigns.service.ts',
  // numbers are compared in the user's own country
  'services/contacts/contact.service.ts',
  // the language follows the user, and a chosen one is saved with the user
  'services/locale/language.service.ts',
].map(file => `^libs/core/src/${file}$`);

/** The components that no screen places. The developers' page shows them. */
const unplaced = [
  '^libs/ui-kit/web/',
  ...[
    'business/up-down-from-past',
    'business/vq-business-snapshot',
    'business/vq-progress',
    'campaigns/campaign-item',
    'common/content-box',
    'common/marlo-video-player',
    'content/library/content-category',
    'content/library/contents-avatar-stacker',
    'daily/power-toggle',
    'settings/accounts',
    'tasks/completed/clear-screen',
    'tasks/list/task-list',
    'team/team-care-task-pad',
  ].map(folder => `^libs/shared/mobile/src/lib/${folder}/[^/]+\\.component\\.ts$`),
];

/**
 * Makes one rule for each layer but the last, which has nothing above it to import. Each rule
 * forbids every path that stands later in the stack: for `layers`, shared-looks-down (index 2)
 * forbids ^libs/lazy/ and ^src/. Specs and files under /testing/ may import from anywhere, and so
 * may the files in `exceptions`, which are let off the whole rule and not just one layer of it.
 */
const lookDown = (stack, exceptions = []) =>
  stack.slice(0, -1).map(([name, path], index) => ({
    name: `${name}-looks-down`,
    severity: 'error',
    from: { path, pathNot: ['\\.spec\\.ts$', '/testing/', ...exceptions] },
    to: { path: stack.slice(index + 1).map(([, above]) => above) },
  }));

/**
 * The layer rules count type imports too, because tsPreCompilationDeps keeps them in view;
 * no-circles therefore has to leave them out by itself, along with dynamic imports. The two rules
 * on components start from src/main.ts and hold `unplaced` to the truth from both sides. In
 * kits-stand-apart and pages-stand-alone, $1 stands for the folder caught in `from`: a page in
 * libs/lazy/mobile/a/ may import from a/ but not from b/. The files in `readsTheStore` are let off
 * looking down, so a rule of their own keeps them from the components.
 */
export default {
  forbidden: [
    {
      name: 'no-circles',
      comment: 'Move what both need into a file of its own, or load a screen at the tap that opens it.',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only', 'dynamic-import'] } },
    },
    {
      name: 'component-not-reached',
      comment: 'Place it or open it somewhere, delete it, or name it in `unplaced`.',
      severity: 'error',
      from: { path: '^src/main\\.ts$' },
      to: { path: '^(libs|src/app)/.*\\.(component|page)\\.ts$', pathNot: unplaced, reachable: false },
    },
    {
      name: 'unplaced-component-reached',
      comment: 'The app shows it now: take it out of `unplaced`.',
      severity: 'error',
      from: { path: '^src/main\\.ts$' },
      to: { path: unplaced, reachable: true },
    },
    ...lookDown(layers),
    ...lookDown(coreLayers, readsTheStore),
    {
      name: 'exceptions-read-the-store-only',
      severity: 'error',
      from: { path: readsTheStore },
      to: { path: coreLayers.at(-1)[1] },
    },
    {
      name: 'kits-stand-apart',
      comment: 'What both kits need belongs into libs/ui-kit/common, which knows neither.',
      severity: 'error',
      from: { path: '^libs/ui-kit/([^/]+)/' },
      to: { path: '^libs/ui-kit/(mobile|web)/', pathNot: '^libs/ui-kit/$1/' },
    },
    {
      name: 'web-kit-stays-out-of-the-app',
      comment: "Only the developers' page places it; the app's screens take the mobile kit.",
      severity: 'error',
      from: { pathNot: '^(libs/ui-kit/web|src/dev)/' },
      to: { path: '^libs/ui-kit/web/' },
    },
    {
      name: 'pages-stand-alone',
      comment: 'A route page must not pull another one into its bundle.',
      severity: 'error',
      from: { path: '^libs/lazy/mobile/([^/]+)/' },
      to: { path: '^libs/lazy/mobile/([^/]+)/', pathNot: '^libs/lazy/mobile/$1/' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.ts', '.mjs', '.js', '.json'] },
  },
};
