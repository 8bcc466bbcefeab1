/*
 * Checks the corner mark's arithmetic directly, and the avatar's default size and image label
 * through a render.
 */
import { render, screen } from '@testing-library/react-native';
import { Avatar } from './Avatar';
import { calcDivideBy, getSlotBox } from './AvatarSlot';

it('places the corner mark', () => {
  const avatar = { width: 36, height: 36 };
  // A third of 36 is 12, and the inset is a third of that, 4; edge alignment makes it 0.
  expect(getSlotBox(avatar, 'right', false)).toEqual({ width: 12, height: 12, bottom: 4, right: 4 });
  expect(getSlotBox(avatar, 'left', true)).toEqual({ width: 12, height: 12, bottom: 0, left: 0 });
  expect(getSlotBox(undefined, 'right', true)).toMatchObject({ width: 12, height: 12 });
  // A value that is no number counts as 0.
  expect([calcDivideBy(undefined, 3), calcDivideBy(10, 3), calcDivideBy(7)]).toEqual([0, 3, 7]);
});

it('describes a picture that comes without words', () => {
  const { UNSAFE_getByProps } = render(<Avatar src="https://a/b.png" testID="avatar" />);
  expect(UNSAFE_getByProps({ accessibilityLabel: 'Avatar image', transition: 200 })).toBeTruthy();
  expect(screen.getByTestId('avatar')).toHaveStyle({ width: 36, height: 36 });
});
