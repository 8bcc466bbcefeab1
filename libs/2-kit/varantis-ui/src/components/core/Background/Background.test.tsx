/*
 * Pins down the pure helpers behind the background: tinting, style building, gradient angles and
 * the filling in of colour stops. Nothing is rendered.
 */
import { angleToStartEnd } from './angleToStartEnd';
import { fillStopPositions } from './fillStopPositions';
import { buildBackgroundStyles } from './buildBackgroundStyles';
import { processColor } from './processColor';

// A CSS variable can't be computed here, so its tint is left to the browser as a color-mix; an
// empty colour stays empty.
it.each([
  ['light', '#000000', '#999999'],
  ['normal', '#123456', '#123456'],
  ['dark', '', ''],
  [{ type: 'dark', amount: 25 }, 'var(--x)', 'color-mix(in srgb, var(--x) 25%, rgb(3,3,3))'],
] as const)('tints %j %s', (type, color, result) => {
  expect(processColor(type, color)).toBe(result);
});

it('falls back to a theme variable or a raw colour, and lets the style win', () => {
  // The height comes out as 3, not 2, because the style overrides the prop.
  expect(
    buildBackgroundStyles({
      colorMode: 'primary',
      fallbackPrimaryColor: 'fg-primary',
      style: { height: 3 },
      height: 2,
    }),
  ).toEqual({ backgroundColor: 'var(--fg-primary)', height: 3 });
  expect(buildBackgroundStyles({ colorMode: 'secondary', fallbackSecondaryColor: 'rgba(9, 84, 49, 1)' })).toEqual({
    backgroundColor: 'rgba(9, 84, 49, 1)',
  });
  expect(
    buildBackgroundStyles({ colorMode: 'both', gradient: 'horizontal', primaryColor: '#111', secondaryColor: '#222' }),
  ).toEqual({
    backgroundImage: 'linear-gradient(to right, #111 0%, #222 100%)',
  });
});

it.each([
  [0, [0.5, 1], [0.5, 0]],
  [90, [0, 0.5], [1, 0.5]],
  [45, [0.1464, 0.8536], [0.8536, 0.1464]],
])('turns %i degrees into points', (angle, [x1, y1], [x2, y2]) => {
  expect(angleToStartEnd(angle)).toEqual({ start: { x: x1, y: y1 }, end: { x: x2, y: y2 } });
});

// Unset ends become 0 and 100, and unset stops between share the gap evenly: 0 to 90 with two
// between gives 30 and 60.
it.each([
  [
    [undefined, undefined, undefined],
    [0, 50, 100],
  ],
  [
    [0, undefined, undefined, 90],
    [0, 30, 60, 90],
  ],
  [
    [undefined, 20, undefined],
    [0, 20, 100],
  ],
  [[undefined], [0]],
  [[], []],
])('colour stops at %j lie at %j', (given, filled) => {
  const stops = given.map((position) => ({ color: 'red', position }));
  expect(fillStopPositions(stops).map(({ position }) => position)).toEqual(filled);
});
