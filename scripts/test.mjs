import { ensureInstalled } from './lib/install.mjs';
import { quickSteps, runSteps, steps } from './lib/steps.mjs';

await ensureInstalled();
const total = { passed: 0, failed: 0 };
const add = (part) => {
  total.passed += part.passed;
  total.failed += part.failed;
};

add(await runSteps(quickSteps));
add(await runSteps([steps.unit]));
const web = await runSteps([steps.web]);
add(web);
// The browser needs the web bundle only, so the other one is made meanwhile.
add(await runSteps(web.failed ? [steps.android] : [steps.android, steps.e2e]));

console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed === 0 ? 0 : 1);
