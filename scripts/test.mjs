import { ensureInstalled } from './lib/install.mjs';
import { quickSteps, runSteps, steps } from './lib/steps.mjs';

await ensureInstalled();
const total = { passed: 0, failed: 0 };

/** Runs steps side by side, and says whether all passed. */
async function passes(...list) {
  const { passed, failed } = await runSteps(list);
  total.passed += passed;
  total.failed += failed;
  return failed === 0;
}

await passes(...quickSteps);
await passes(steps.unit);
// One after the other: each of these uses every core, and a starved browser test times out.
if (await passes(steps.android)) await passes(steps.androidRun);
if ((await passes(steps.web)) && (await passes(steps.registrationSite))) await passes(steps.e2e);

console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed === 0 ? 0 : 1);
