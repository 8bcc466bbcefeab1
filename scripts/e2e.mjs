/*
 * Builds the bundle of the target named first on the command line, then runs Playwright with that
 * target's configuration. The remaining arguments go to Playwright, and its exit code comes back.
 */
import { build, bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { run } from './lib/run.mjs';
import { stop } from './lib/say.mjs';

const targets = {
  web: { bundle: bundles.sandboxWeb, config: '.' },
  android: { bundle: bundles.android, config: 'e2e/android' },
};
const [target, ...args] = process.argv.slice(2);
const { bundle, config } = targets[target];

await ensureInstalled();
const built = await build(bundle);
if (built.code !== 0) stop(`${built.output}\nThe app could not be built.`);
const { code } = await run('playwright', ['test', '-c', config, ...args]);
process.exit(code);
