/*
 * Renders the real navigator over empty pages and walks forward and back through it, checking the
 * status bar style after each step. The style is read from React Native's internal stack of
 * mounted bars, so the test sees the result and not the props.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { StatusBar } from 'react-native';
import { RootNavigator } from './RootNavigator';

const Empty = () => null;
const groups = ['(tabs)', '(modal)', '(dialog)', '(modals_reward_center)'];
/**
 * Group names are not part of an address, so each group's page gets a number to stay distinct:
 * /page-0 lies in the tabs.
 */
const routes = [
  ...groups.flatMap((group, index) => [`${group}/_layout`, `${group}/page-${index}`]),
  'offline-settings',
  'support/need-help',
  'support/forgot-email-address',
  'support/forgot-password',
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
  // The sheet is pushed over the dark-bar page, so going back must first bring back dark, then
  // light.
  act(() => router.push('/offline-settings'));
  expect(barStyle()).toBe('light-content');
  act(() => router.back());
  expect(barStyle()).toBe('dark-content');
  act(() => router.back());
  expect(barStyle()).toBe('light-content');
});
