/*
 * Mounts the real RootNavigator on empty pages in the router's test renderer. One test follows the
 * status bar style as pages open and close, and the other checks that each way of going back into
 * the tabs reuses the set that is already mounted.
 */
import { act, screen } from '@testing-library/react-native';
import { router, Slot, Stack } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { StatusBar, View } from 'react-native';
import { RootNavigator } from './RootNavigator';

const Empty = () => null;
const groups = ['(tabs)', '(modal)', '(dialog)', '(modals_reward_center)'];
/**
 * Groups in parentheses leave no trace in the address, so each gets a page numbered by its index:
 * /page-0 lies in the tabs, /page-1 in (modal).
 */
const routes = [
  ...groups.flatMap((group, index) => [`${group}/_layout`, `${group}/page-${index}`]),
  'offline-settings',
  'support/need-help',
  'support/forgot-email-address',
  'support/forgot-password',
  'verification',
];

/** What the phone is told: the style of the last bar that is mounted. */
const barStyle = () =>
  (StatusBar as unknown as { _propsStack: { barStyle: { value: string } }[] })._propsStack.at(-1)?.barStyle.value;

test('in the light theme the status bar is light over the header and a backdrop, and dark over a page', () => {
  renderRouter(
    { _layout: RootNavigator, ...Object.fromEntries(routes.map((name) => [name, Empty])) },
    { initialUrl: '/page-0' },
  );
  expect(barStyle()).toBe('light-content');
  act(() => router.push('/support/forgot-password'));
  expect(barStyle()).toBe('dark-content');
  act(() => router.push('/offline-settings'));
  expect(barStyle()).toBe('light-content');
  // Going back takes the top page's bar away, so the style of the page beneath returns: dark for
  // the support page, then light for the tabs.
  act(() => router.back());
  expect(barStyle()).toBe('dark-content');
  act(() => router.back());
  expect(barStyle()).toBe('light-content');
});

test.each(['navigate', 'push', 'replace', 'dismissTo'] as const)(
  '%s leads from a page over the tabs into the one set of them',
  (method) => {
    // The marked view around the tabs makes the mounted sets countable.
    const TabsLayout = () => (
      <View testID="tabs">
        <Tabs />
      </View>
    );
    // slice(2) drops the first group's layout and page, since this test brings its own tabs.
    const app = {
      _layout: RootNavigator,
      ...Object.fromEntries(routes.slice(2).map((name) => [name, name.endsWith('_layout') ? Slot : Empty])),
      '(tabs)/_layout': TabsLayout,
      '(tabs)/index': Empty,
      '(tabs)/promos/_layout': () => <Stack />,
      '(tabs)/promos/index': Empty,
      '(tabs)/promos/refer': Empty,
    };
    const { getPathname } = renderRouter(app);
    // Each round puts a modal page over wherever the last one ended, then heads for a nested page,
    // the index of its stack, or the root.
    for (const page of ['/promos/refer', '/promos', '/']) {
      act(() => router.push('/page-1'));
      act(() => router[method](page));
      expect(getPathname()).toBe(page);
      // A set covered by another page counts as hidden, so without this option a duplicate could
      // go unnoticed.
      expect(screen.getAllByTestId('tabs', { includeHiddenElements: true })).toHaveLength(1);
    }
  },
);
