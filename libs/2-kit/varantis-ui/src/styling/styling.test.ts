/*
 * Checks that cx flattens nested parts and that the later of two conflicting classes survives,
 * also among the kit's own spacing and type steps.
 */
import { cx } from './cx';

it.each([
  [['a', { b: true, c: false }, ['d', null]], 'a b d'],
  [['p-sm', 'p-4'], 'p-4'],
  [['p-4 bg-bg-layer-one', 'p-sm bg-bg-default'], 'p-sm bg-bg-default'],
  [['body-md text-fg-default', 'heading-lg-bold'], 'text-fg-default heading-lg-bold'],
  [['gap-2xs', 'gap-xs', 'gap-x-2'], 'gap-xs gap-x-2'],
  [['!h-11', 'h-6'], '!h-11 h-6'],
  [['text-fg-default', 'text-center'], 'text-fg-default text-center'],
])('joins %j', (parts, result) => {
  expect(cx(...(parts as string[]))).toBe(result);
});
