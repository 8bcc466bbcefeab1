/*
 * Walks the chosen journeys in one shared browser and reports the result through the exit code.
 * Requiring a journey file adds its entries to a common list, from which the wanted ones go into a
 * queue. Several walkers empty that queue side by side, and each walk races a time limit.
 */
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { openBrowser } from './support/browser';
import { declared, walkOne } from './support/journey';

// `npm run journeys -- login` walks only those whose file or name holds the word.
const wanted = process.argv[2]?.toLowerCase() ?? '';
const AT_ONCE = Number(process.env.JOURNEYS_AT_ONCE ?? 4);
const MOST_MS = 120_000;

/**
 * Resolves with a text instead of rejecting, so the race yields it like any other problem. An
 * unref'd timer doesn't keep the process alive.
 */
const timeLimit = () =>
  new Promise<string>((resolve) => {
    setTimeout(() => resolve(`took longer than ${MOST_MS / 1000} s`), MOST_MS).unref();
  });

async function main() {
  const folder = join(__dirname, 'journeys');
  const files = readdirSync(folder)
    .filter((name) => name.endsWith('.journey.ts'))
    .sort();
  const chosen = files.flatMap((file) => {
    // With 5 entries before and 8 after, the last 3 are this file's.
    const before = declared().length;
    require(join(folder, file));
    const own = declared().slice(before);
    return file.toLowerCase().includes(wanted) ? own : own.filter((entry) => entry.name.toLowerCase().includes(wanted));
  });

  const pictures = join(__dirname, '..', 'dist', 'failed-journeys');
  mkdirSync(pictures, { recursive: true });
  const browser = await openBrowser();
  const waiting = [...chosen];
  let passed = 0;
  let failed = 0;
  const walker = async () => {
    // Taking an entry is synchronous, so no two walkers get the same one.
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      const since = Date.now();
      const problem = await Promise.race([walkOne(browser, next, pictures), timeLimit()]);
      const time = `${((Date.now() - since) / 1000).toFixed(1)} s`;
      if (problem) failed += 1;
      else passed += 1;
      console.log(
        problem ? `  ✗ ${next.name} (${time})\n${problem.replaceAll(/^/gm, '      ')}` : `  ✓ ${next.name} (${time})`,
      );
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, walker));
  await browser.close();
  console.log(`Journeys: ${passed} passed, ${failed} failed`);
  // A word that matches no journey passes none and so exits with 1.
  process.exit(failed === 0 && passed > 0 ? 0 : 1);
}

// What a journey still waits for when it ends is refused: its own outcome is known by then.
process.on('unhandledRejection', () => {});

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
