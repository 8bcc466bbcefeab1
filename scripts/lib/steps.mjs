import { stripVTControlCharacters } from 'node:util';
import { build, bundles } from './build.mjs';
import { run } from './run.mjs';

const typescript = (config) => () => run('tsc', ['-p', config, '--pretty', 'false'], { quiet: true });
const lintPromises = (rule, ...folders) =>
  run('oxlint', ['--type-aware', '-A', 'all', '-D', `typescript/${rule}`, ...folders], { quiet: true });

/** Reads "N passed" and "N failed" off a runner's closing lines; a step without them counts as one. */
function countsOf({ code, output }) {
  const lines = stripVTControlCharacters(output).split('\n');
  // Jest sums up in one line; Playwright has a line for each outcome.
  const line =
    lines.findLast((entry) => entry.startsWith('Tests:')) ??
    lines.filter((entry) => /^ {2}\d+ (passed|failed)\b/.test(entry)).join();
  const passed = Number(/(\d+) passed/.exec(line)?.[1] ?? 0);
  const failed = Number(/(\d+) failed/.exec(line)?.[1] ?? 0);
  if (passed + failed === 0) return code === 0 ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
  return { passed, failed: code !== 0 && failed === 0 ? 1 : failed };
}

export const quickSteps = [
  { name: 'types of the phone files', work: typescript('tsconfig.json') },
  { name: 'types of the web files', work: typescript('tsconfig.web.json') },
  { name: 'format', work: () => run('oxfmt', ['--check'], { quiet: true }) },
  { name: 'lint', work: () => run('oxlint', ['--quiet'], { quiet: true }) },
  { name: 'forgotten promises', work: () => lintPromises('no-floating-promises') },
  // An assertion that nobody awaits can pass without having looked.
  { name: 'awaited promises in e2e tests', work: () => lintPromises('no-misused-promises', 'e2e') },
  { name: 'who imports whom', work: () => run('node', ['scripts/checkImports.mjs'], { quiet: true }) },
];

export const steps = {
  // On a device whose language isn't English, so that whatever follows it by mistake shows.
  unit: {
    name: 'unit tests',
    work: () => run('jest', ['--silent=false'], { quiet: true, extraEnv: { LC_ALL: 'de_DE.UTF-8' } }),
  },
  web: { name: 'web bundle', work: () => build(bundles.sandboxWeb) },
  registrationSite: { name: 'web bundle of the sign-up alone', work: () => build(bundles.registrationSite) },
  android: { name: 'Android bundle', work: () => build(bundles.android) },
  androidRun: {
    name: 'Android bundle on a faked phone',
    work: () => run('playwright', ['test', '-c', 'e2e/android'], { quiet: true }),
  },
  // Recording traces takes a tenth of the time; `npm run e2e` leaves one of a failed test.
  e2e: { name: 'e2e tests', work: () => run('playwright', ['test', '--trace', 'off'], { quiet: true }) },
};

/** Runs steps side by side, tells how each ended, and adds up what they counted. */
export async function runSteps(list) {
  const total = { passed: 0, failed: 0 };
  await Promise.all(
    list.map(async ({ name, work }) => {
      const since = Date.now();
      const result = await work();
      const { passed, failed } = countsOf(result);
      total.passed += passed;
      total.failed += failed;
      const time = `${((Date.now() - since) / 1000).toFixed(1)} s`.padStart(8);
      console.log(
        `${failed ? '✗' : '✓'} ${time}  ${name}${passed + failed > 1 ? ` (${passed} of ${passed + failed})` : ''}`,
      );
      if (failed) console.log(result.output.split('\n').slice(-400).join('\n'));
    }),
  );
  return total;
}
