// The builder makes a file of every piece that two screens share: some 70 for the first screen, most under 2 kB, and
// each costs a slow phone milliseconds. What a start fetches anyway is joined here, into one file for each stage.
import { existsSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, posix, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { run } from './run.mjs';
import { root } from './setup.mjs';

/** Each takes the files that export these names and all that they import, but for what an earlier one has. */
const STAGES = {
  'first-screen': ['HomeModule', 'LazyMobileDailyModule'],
  'daily-road': ['TaskListModalComponent', 'TaskActionsModalComponent', 'CompleteTaskModalComponent'],
  'late-slices': ['lateSlices'],
};

const read = file => readFileSync(file, 'utf8');

/** Yields an exit code. A build for debugging, whose names bear no hash, stays as it is. */
export async function joinChunks(folder) {
  const main = readdirSync(folder).find(name => /^main-.+\.js$/.test(name));
  if (!main) {
    return 0;
  }
  const { output, replaced } = await bundleInStages(join(folder, main));
  replaced.flatMap(file => [file, `${file}.map`]).forEach(file => rmSync(file, { force: true }));
  output.forEach(({ fileName, code, source }) => writeFileSync(join(folder, fileName), code ?? source));
  const index = join(folder, 'index.html');
  writeFileSync(index, read(index).replace(main, output.find(file => file.isEntry).fileName));
  return listForServiceWorker(folder);
}

async function bundleInStages(main) {
  // the builder's own bundler, in the version that suits it
  const builder = createRequire(import.meta.resolve('@angular/build'));
  const { rolldown } = await import(pathToFileURL(builder.resolve('rolldown')));
  const sourcemap = existsSync(`${main}.map`);
  let modules, stageOf;
  const plugin = {
    load: file => ({ code: read(file), map: existsSync(`${file}.map`) ? read(`${file}.map`) : undefined }),
    buildEnd() {
      modules = new Map([...this.getModuleIds()].map(file => [file, this.getModuleInfo(file)]));
    },
  };
  const bundle = await rolldown({
    input: main,
    plugins: [plugin],
    preserveEntrySignatures: 'allow-extension',
    treeshake: false,
  });
  const { output } = await bundle.generate({
    sourcemap,
    minify: { mangle: true, compress: false },
    entryFileNames: 'main-[hash].js',
    chunkFileNames: ({ name }) => `${name in STAGES ? name : 'chunk'}-[hash].js`,
    codeSplitting: {
      includeDependenciesRecursively: false,
      groups: [{ name: file => (stageOf ??= findStages(modules)).get(file) }],
    },
  });
  await bundle.close();
  return { output, replaced: [...modules.keys()] };
}

function findStages(modules) {
  const stageOf = new Map();
  const assign = (file, stage) => {
    if (!stageOf.has(file)) {
      stageOf.set(file, stage);
      modules.get(file).importedIds.forEach(imported => assign(imported, stage));
    }
  };
  const all = [...modules.values()];
  assign(all.find(module => module.isEntry).id, null);
  for (const [stage, names] of Object.entries(STAGES)) {
    for (const name of names) {
      const module = all.find(({ exports }) => exports.includes(name));
      if (!module) {
        throw new Error(`No file that is loaded on demand exports ${name}: see tools/join-chunks.mjs.`);
      }
      assign(module.id, stage);
    }
  }
  return stageOf;
}

function listForServiceWorker(folder) {
  const list = join(folder, 'ngsw.json');
  if (!existsSync(list)) {
    return 0;
  }
  const base = posix.dirname(JSON.parse(read(list)).index);
  return run('@angular/service-worker/ngsw-config.js', [relative(root, folder), 'ngsw-config.json', base]);
}
