/*
 * Runs the step rules together over one table, so that the fill, the state of each step and the
 * step number are checked against each other for the same input.
 */
import { getSteppedPercent, normalizeSteps, resolveCurrentStep, stepNumber, stepState } from './stepRules';

const three = ['Account', 'Details', 'Deposit'];

// Columns: name, steps, current step, percent, states, number. In the completed record, id 1
// matches the second label's id '1': index 1 of 0 to 2 gives 50 percent, and the number is 1 + 2 =
// 3.
it.each([
  ['nothing yet', three, null, 0, ['upcoming', 'upcoming', 'upcoming'], 0],
  ['zero', three, 0, 0, ['upcoming', 'upcoming', 'upcoming'], 0],
  ['the first', three, 1, 0, ['active', 'upcoming', 'upcoming'], 1],
  ['the second', three, 2, 50, ['completed', 'active', 'upcoming'], 2],
  ['past the end', three, 4, 100, ['completed', 'completed', 'completed'], 4],
  ['a completed record', three, { id: 1, state: 'completed' }, 50, ['completed', 'completed', 'upcoming'], 3],
  ['an unknown record', three, { id: 'x', state: 'active' }, 0, ['upcoming', 'upcoming', 'upcoming'], 0],
  ['one active step', ['Only'], 1, 0, ['active'], 1],
  ['one completed step', ['Only'], 2, 100, ['completed'], 2],
  ['no steps', [], 1, 100, [], 1],
] as const)('%s', (_, input, current, percent, states, number) => {
  const steps = normalizeSteps(input);
  const resolved = resolveCurrentStep(current, steps);
  expect(getSteppedPercent(input, current)).toBe(percent);
  expect(steps.map((_step, index) => stepState(index, resolved))).toEqual(states);
  expect(stepNumber(current, steps)).toBe(number);
});
