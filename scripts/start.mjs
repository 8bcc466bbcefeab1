import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { build, bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { root } from './lib/run.mjs';
import { stop } from './lib/say.mjs';
import { startSettings } from './lib/startSettings.mjs';

const settings = await startSettings(process.argv.slice(2));
await ensureInstalled();
console.log('Building the web app, if its sources have changed …');
const built = await build({ ...bundles.sandboxWeb, quiet: false });
if (built.code !== 0) stop('The web app could not be built: the lines above say where.');
console.log(built.unchanged ? 'Nothing has changed.' : `Built in ${built.time}.`);

const sandbox = spawn(process.execPath, [join(root, 'node_modules/tsx/dist/cli.mjs'), join(root, 'sandbox/main.ts')], {
  stdio: 'inherit',
  env: { ...process.env, SANDBOX_SETTINGS: JSON.stringify(settings) },
});
sandbox.on('exit', (code) => process.exit(code ?? 0));
