import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';
import { seconds, stop } from './say.mjs';

const stamp = join(root, 'node_modules', '.installed');

function checkNode() {
  const [major, minor, patch] = process.versions.node.split('.').map(Number);
  const number = major * 1e6 + minor * 1e3 + patch;
  const fits = (major === 20 && number >= 20019004) || (major === 22 && number >= 22013000) || number >= 24003000;
  if (!fits) {
    stop(
      `Node.js ${process.versions.node} is too old for this project: install 20.19.4 or a later 20, 22.13 or 24.3 and up.`,
    );
  }
}

/** Installs the packages when there are none, or when the lock file has changed since. */
export async function ensureInstalled() {
  checkNode();
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  const since = Date.now();
  console.log('Installing packages (a minute or two the first time) …');
  const { code, output } = await run('npm', ['ci', '--no-audit', '--no-fund'], { quiet: true });
  if (code !== 0) {
    console.error(output.split('\n').slice(-25).join('\n'));
    stop(
      'The packages could not be installed. Check the connection to the npm registry and run the same command again.',
    );
  }
  mkdirSync(join(root, 'node_modules'), { recursive: true });
  writeFileSync(stamp, wanted);
  console.log(`Installed in ${seconds(since)}.`);
}
