import { ensureInstalled } from './lib/install.mjs';
import { run } from './lib/run.mjs';

await ensureInstalled();
// The formatter comes last and runs even when lint has findings that it can't fix.
const lint = await run('oxlint', ['--fix', '--quiet']);
const format = await run('oxfmt', []);
process.exit(lint.code || format.code);
