/*
 * Checks the wrapper helpers by their exact output strings, so the order of the classes counts as
 * well as which ones remain.
 */
import { addMinPaddingY, stripAvatarConstraints, stripAvatarPadding, stripBorderRadius } from './wrapperClasses';

it('makes room for an avatar: a fixed height for a plain button, a least one for a fluid one', () => {
  expect(addMinPaddingY(stripAvatarPadding('py-sm px-md min-h-12 w-full'), 'lg', false)).toBe(
    'px-md h-12 w-auto py-px',
  );
  expect(addMinPaddingY(stripAvatarConstraints('py-xs h-8 w-full'), 'sm', true)).toBe('min-h-8 w-full justify-center');
});

it('drops every radius, a forced one too', () => {
  expect(stripBorderRadius('rounded-full px-md !rounded-md')).toBe('px-md');
});
