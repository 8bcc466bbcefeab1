/*
 * Checks which gaps get a line and in which colour, by asking the hook directly, and then renders
 * a lockup to see how a slot with an address behaves.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { openUrl } from '@varantis/platform';
import { Text } from 'react-native';
import { LogoLockup } from './LogoLockup';
import type { LogoLockupProps } from './types';
import { useLogoLockup } from './useLogoLockup';

// Only `openUrl` is replaced, and nothing else is provided. `linkProps` calls `resolveUrl` just in
// the browser, so the link test relies on running as a native platform.
jest.mock('@varantis/platform', () => ({ openUrl: jest.fn(async () => true) }));

/**
 * Asks for the first two gaps and turns a missing divider into null, so that the table can state
 * it.
 */
const colorsOf = (props: LogoLockupProps) => {
  const { resolveDividerAt } = renderHook(() => useLogoLockup(props)).result.current._props;
  return [0, 1].map((index) => resolveDividerAt(index)?.color ?? null);
};

test.each<[LogoLockupProps, (string | null)[]]>([
  [{}, [null, null]],
  [{ divider: 'first' }, ['fg-subtle', null]],
  [{ divider: 'all', dividerColor: '#123456' }, ['#123456', '#123456']],
  [{ divider: { show: false, color: 'fg-default' } }, [null, null]],
  [{ divider: [{ show: false }, { color: 'fg-default' }], dividerColor: 'fg-primary' }, [null, 'fg-default']],
])('%j draws its lines', (props, colors) => {
  expect(colorsOf(props)).toEqual(colors);
});

// The address wins over `onPress`, and the empty skeleton must not hide the logos.
test('a slot with an address is a link, whatever else it has; an empty skeleton is none', () => {
  const onPress = jest.fn();
  const slot = { content: <Text>logo</Text>, href: 'https://a.example', onPress, accessibilityLabel: 'A' };
  render(<LogoLockup slots={[slot, <Text key="b">plain</Text>]} skeleton={[]} bisect={{ text: '|' }} />);
  fireEvent.press(screen.getByRole('link', { name: 'A' }));
  expect(openUrl).toHaveBeenCalledWith('https://a.example', { browser: 'system' });
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('plain')).toBeTruthy();
  // The text between logos is hidden from screen readers, and the query skips such elements unless
  // told otherwise.
  expect(screen.getByText('|', { includeHiddenElements: true })).toBeTruthy();
});
