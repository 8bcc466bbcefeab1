import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './run.mjs';

/** Fonts bring a second one: "LICENSE_FONT". */
const NOTICE_FILE = /^(licen[cs]e|notice|copying)([._-].*)?$/i;

/** The texts that a package's licence wants to travel with every copy. */
function textsOf(folder) {
  return readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && NOTICE_FILE.test(entry.name))
    .map((entry) => readFileSync(join(folder, entry.name), 'utf8').replaceAll('\r\n', '\n').trim())
    .sort();
}

/**
 * The notices of all packages that an installation without development tools holds, each text once. That is more
 * than ends up in a bundle, which no licence minds.
 */
export function collectNotices(projectRoot = root) {
  const { packages } = JSON.parse(readFileSync(join(projectRoot, 'package-lock.json'), 'utf8'));
  const namesByText = new Map();
  for (const [path, { dev, link, license, version }] of Object.entries(packages)) {
    const folder = join(projectRoot, path);
    // Packages for other systems are listed, but not installed.
    if (!path.startsWith('node_modules/') || dev || link || !existsSync(folder)) continue;
    const name = `${path.split('node_modules/').at(-1)} ${version}`;
    const texts = textsOf(folder);
    for (const text of texts.length > 0 ? texts : [`Licence: ${license ?? 'see the package'}`]) {
      namesByText.set(text, (namesByText.get(text) ?? new Set()).add(name));
    }
  }
  return [...namesByText]
    .map(([text, names]) => `${[...names].sort().join('\n')}\n\n${text}\n`)
    .sort()
    .join(`\n${'-'.repeat(80)}\n\n`);
}
