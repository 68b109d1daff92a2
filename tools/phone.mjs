// npm run phone -- android, or ios: builds the app and brings it into the phone's project, which is made if there is none.
// What follows goes to the builder, as with npm run build.
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages, root } from './setup.mjs';

const [platform, ...buildOptions] = process.argv.slice(2);
if (!['android', 'ios'].includes(platform)) {
  console.error('Name the phone: npm run phone -- android, or npm run phone -- ios');
  process.exit(1);
}

installPackages();
const { prepare, finish } = await import(`./phone/${platform}.mjs`);
const node = (script, args, stdio = 'inherit') =>
  execFileSync(process.execPath, [join(root, script), ...args], { cwd: root, stdio });
const capacitor = (args, stdio) => node('node_modules/@capacitor/cli/bin/capacitor', args, stdio);

node('tools/build.mjs', ['production', ...buildOptions]);
if (!existsSync(join(root, platform))) {
  capacitor(['add', platform]);
}
prepare(join(root, platform), JSON.parse(capacitor(['config', '--json'], 'pipe')).app.extConfig);
capacitor(['sync', platform]);
finish?.(join(root, platform));
console.log(`Ready to be compiled: npx cap open ${platform}`);
