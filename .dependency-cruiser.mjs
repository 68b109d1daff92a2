/** Imports run downwards only: src → lazy → shared → ui-kit → core. */
const layers = [
  ['core', '^libs/core/'],
  ['ui-kit', '^libs/ui-kit/'],
  ['shared', '^libs/shared/'],
  ['lazy', '^libs/lazy/'],
  ['src', '^src/'],
];

export default {
  forbidden: [
    {
      name: 'no-circles',
      comment: 'Move what both need into a file of its own, or load a screen at the tap that opens it.',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only', 'dynamic-import'] } },
    },
    ...layers.slice(0, -1).map(([name, path], index) => ({
      name: `${name}-looks-down`,
      severity: 'error',
      from: { path, pathNot: '\\.spec\\.ts$' },
      to: { path: layers.slice(index + 1).map(([, above]) => above) },
    })),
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
