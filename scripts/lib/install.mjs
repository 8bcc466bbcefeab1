/*
 * Brings `node_modules` into line with `package-lock.json`, and leaves it alone when it already
 * is. The Node version is checked first, then the locked packages are compared with npm's own
 * record, and `npm ci` runs only when they differ. An unfit Node or a failed installation ends the
 * process, so a caller never goes on without its packages.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';
import { seconds, stop } from './say.mjs';

const packagesOf = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

/** npm writes down what it has installed, so a plain `npm install` counts too. */
function isInstalled() {
  const wanted = packagesOf('package-lock.json');
  let installed;
  try {
    installed = packagesOf('node_modules/.package-lock.json');
  } catch {
    return false;
  }
  return Object.entries(wanted).every(([path, { version, optional, devOptional }]) => {
    // Skips the project itself, whose path is empty, and workspace folders.
    if (!path.includes('node_modules/')) return true;
    const found = installed[path];
    // A missing package is accepted only if it is optional, as npm leaves out those for other
    // systems.
    return found ? found.version === version : Boolean(optional || devOptional);
  });
}

function checkNode() {
  const [major, minor, patch] = process.versions.node.split('.').map(Number);
  // Makes versions comparable as numbers: 20.19.4 becomes 20019004.
  const number = major * 1e6 + minor * 1e3 + patch;
  const fits = (major === 20 && number >= 20019004) || (major === 22 && number >= 22013000) || number >= 24003000;
  if (!fits) {
    stop(
      `Node.js ${process.versions.node} is too old for this project: install 20.19.4 or a later 20, 22.13 or 24.3 and up.`,
    );
  }
}

/** Installs the packages when there are none, or others than the lock file names. */
export async function ensureInstalled() {
  checkNode();
  if (isInstalled()) return;
  const since = Date.now();
  console.log('Installing packages (a minute or two the first time) …');
  const { code, output } = await run('npm', ['ci', '--no-audit', '--no-fund'], { quiet: true });
  if (code !== 0) {
    console.error(output.split('\n').slice(-25).join('\n'));
    stop(
      'The packages could not be installed. Check the connection to the npm registry and run the same command again.',
    );
  }
  console.log(`Installed in ${seconds(since)}.`);
}
