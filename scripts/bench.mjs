/*
 * Builds the sandbox web app and an empty web project, and stops if either build fails. Then it
 * runs bench/main.ts with the command line's arguments and exits with its code.
 */
import { join } from 'node:path';
import { build, bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { root, run } from './lib/run.mjs';
import { stop } from './lib/say.mjs';

await ensureInstalled();
const app = await build(bundles.sandboxWeb);
const empty = await build({ name: 'empty-web', platform: 'web', project: join(root, 'bench', 'empty') });
for (const { code, output } of [app, empty]) {
  if (code !== 0) {
    console.error(output);
    stop('The web app could not be built: the lines above say where.');
  }
}
const { code } = await run('tsx', ['bench/main.ts', ...process.argv.slice(2)]);
process.exit(code);
