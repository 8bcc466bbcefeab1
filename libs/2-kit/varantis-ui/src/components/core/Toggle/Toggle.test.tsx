/*
 * Tests the switch by pressing it and redrawing it, and the pure rules by calling them. The
 * component tests share a harness that records what `onToggle` was told, so an assertion can pair
 * what the owner heard with what is on show. Between them they cover the modes of telling the
 * owner, the blocked states, and the choice of knob place, icon and colours.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Toggle } from './Toggle';
import { customStyles, knobIcon, knobOffset } from './toggleRules';
import type { ToggleProps } from './types';

const control = () => screen.getByRole('switch', { name: 'Toggle' });
/**
 * A query gives null where a get would throw, so an off switch simply reads as false.
 */
const isOn = () => screen.queryByRole('switch', { checked: true }) !== null;
const press = () => fireEvent.press(control());

/**
 * Each update is laid over the first props, not over the update before it.
 */
function start(props: ToggleProps) {
  const told: boolean[] = [];
  const draw = (more: ToggleProps) => (
    <Toggle id="t" onToggle={({ selected }) => told.push(selected)} {...props} {...more} />
  );
  render(draw({}));
  return { told, update: (more: ToggleProps) => screen.rerender(draw(more)) };
}

it('controlled: tells the wanted value and waits for the owner', () => {
  const { told, update } = start({ controlled: true });
  press();
  // Told true, but still off: a controlled switch moves only when `selected` comes back changed.
  expect([told, isOn()]).toEqual([[true], false]);
  update({ selected: true });
  expect([told, isOn()]).toEqual([[true], true]);
});

it('uncontrolled: tells every later change once, never its first state', () => {
  const { told, update } = start({ selected: true });
  expect(told).toEqual([]);
  press();
  expect([told, isOn()]).toEqual([[false], false]);
  // The press already turned it off, so false changes nothing and is not told; true then does
  // change it and is told once.
  update({ selected: false });
  update({ selected: true });
  expect([told, isOn()]).toEqual([[false, true], true]);
});

it('with disableToggleOnSelected: moves at once and tells presses only', () => {
  const { told, update } = start({ disableToggleOnSelected: true });
  press();
  expect([told, isOn()]).toEqual([[true], true]);
  update({ selected: true });
  // This turns the switch off without a word, since only presses are told in this mode.
  update({ selected: false });
  expect([told, isOn()]).toEqual([[true], false]);
});

it.each([
  ['pending', { type: 'pending' }, false],
  ['disabled', { disabled: true }, false],
  ['restricted', { type: 'restricted' }, true],
] as const)('%s: ignores presses; follows its owner: %s', (_, blocking, follows) => {
  const { told, update } = start({ ...blocking, controlled: true });
  press();
  expect([told, isOn()]).toEqual([[], false]);
  update({ selected: true });
  // Only the restricted switch takes the new value while blocked; the other two hold on to what
  // they showed.
  expect(isOn()).toBe(follows);
  // Once free again it shows what its owner says.
  update({ selected: true, type: 'primary', disabled: false });
  expect(isOn()).toBe(true);
});

it('places the knob and chooses its icon by state', () => {
  expect([knobOffset('lg', false, true), knobOffset('sm', false, true), knobOffset('lg', true, true)]).toEqual([
    24, 18, 11,
  ]);
  const icon = { name: 'icon_ui_clock' };
  expect(knobIcon({ size: 'lg' }, 'primary', false)).toBeUndefined();
  expect(knobIcon({ size: 'sm' }, 'alert', false)).toEqual({ name: 'icon_ui_warning', size: 'xs' });
  expect(knobIcon({ size: 'lg', icon }, 'primary', false)).toEqual(icon);
  // The lock replaces even the caller's own icon.
  expect(knobIcon({ size: 'lg', icon }, 'disabled', false)?.name).toBe('icon_ui_locked');
});

it('falls back from a selected colour to the plain one, and clears the track under a gradient', () => {
  const colors = {
    trackColor: 'a',
    knobColor: 'b',
    knobColorSelected: 'c',
    trackGradientSelected: { colors: ['x', 'y'] as const },
  };
  const resolve = (color: string) => `#${color}`;
  expect(customStyles(colors, false, resolve)).toMatchObject({
    track: { backgroundColor: '#a' },
    knob: { backgroundColor: '#b' },
  });
  // Without the gradient the track would have fallen back to `#a`.
  expect(customStyles(colors, true, resolve)).toMatchObject({
    track: { backgroundColor: 'transparent' },
    knob: { backgroundColor: '#c' },
  });
});
