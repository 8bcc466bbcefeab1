/*
 * Checks from which width and on which platform the desktop layout starts, and that the page
 * container is a real scroll view on the phone but a plain View in a wide browser window.
 */
import { render, renderHook, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Dimensions, Platform, type ScrollView, Text } from 'react-native';
import { PageScrollView } from './PageScrollView';
import { useIsDesktopWeb } from './useIsDesktopWeb';

const showOn = (os: typeof Platform.OS, width: number) => {
  jest.replaceProperty(Platform, 'OS', os);
  Dimensions.set({ window: { width, height: 900, scale: 1, fontScale: 1 } });
};

// 1093 and 1094 lie on either side of the breakpoint; the Android row shows that width alone isn't
// enough.
it.each([
  ['android', 1400, false],
  ['web', 1093, false],
  ['web', 1094, true],
] as const)('%s, %i wide: desktop %s', (os, width, expected) => {
  showOn(os, width);
  expect(renderHook(useIsDesktopWeb).result.current).toBe(expected);
});

it('scrolls by itself, but leaves that to the window on desktop web', () => {
  const handle = createRef<ScrollView>();
  const page = (
    <PageScrollView ref={handle} testID="page">
      <Text>rows</Text>
    </PageScrollView>
  );
  showOn('android', 1400);
  render(page);
  // Asked on Android only: the desktop branch hands its View the test id, but not the ref.
  expect(handle.current?.scrollTo).toBeDefined();
  expect(screen.getByTestId('page').type).toBe('RCTScrollView');
  showOn('web', 1400);
  render(page);
  expect(screen.getByTestId('page').type).toBe('View');
});
