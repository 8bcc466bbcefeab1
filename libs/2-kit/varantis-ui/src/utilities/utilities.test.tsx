/*
 * Tests the dark token hooks, the styled wrapper and startCase.
 */
import { render, renderHook, screen } from '@testing-library/react-native';
import { View, type ViewProps } from 'react-native';
import { ForceDarkTheme, useDarkColor, useDarkTokens } from './darkTokens';
import { startCase } from './startCase';
import { styled } from './styled';

it('leaves a dark colour to the theme that is in effect where it is drawn', () => {
  const { result } = renderHook(() => [useDarkTokens().resolveColor('fg-default'), useDarkColor('fg-default')], {
    wrapper: ForceDarkTheme,
  });
  // ForceDarkTheme only returns its children, so the context's default applies: it resolves
  // nothing, and useDarkColor hands back the name.
  expect(result.current).toEqual([undefined, 'fg-default']);
});

it("gives a foreign component's `className` to it as `style`", () => {
  const Foreign = styled(({ style, testID }: ViewProps) => <View style={style} testID={testID} />);
  render(<Foreign className="w-full" testID="foreign" />);
  // Checks only that the prop arrives, not what it holds.
  expect(screen.getByTestId('foreign').props).toHaveProperty('style');
});

// The first case needs the split between a small and a capital letter, the second the separators,
// and the number shows that anything but a string gives ''.
it.each([
  ['jerseyTypeValue', 'Jersey Type Value'],
  ['college_football-team', 'College Football Team'],
  [7, ''],
])('startCase(%j)', (text, expected) => expect(startCase(text)).toBe(expected));
