import { build, bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { run } from './lib/run.mjs';
import { stop } from './lib/say.mjs';

await ensureInstalled();
const web = await build(bundles.sandboxWeb);
if (web.code !== 0) stop(`${web.output}\nThe web app could not be built.`);
const { code } = await run('playwright', ['test', ...process.argv.slice(2)]);
process.exit(code);
