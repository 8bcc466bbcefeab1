/*
 * Runs the quick steps and exits with 1 if any failed.
 */
import { ensureInstalled } from './lib/install.mjs';
import { quickSteps, runSteps } from './lib/steps.mjs';

await ensureInstalled();
const { failed } = await runSteps(quickSteps);
process.exit(failed === 0 ? 0 : 1);
