/*
 * Runs `dismissToTab` in a real router with three tabs, each with its own stack, and walks through
 * them in one go. Each step starts from the history that the earlier ones left, so their order
 * matters.
 */
import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { dismissToTab } from './dismissToTab';

const Page = () => null;

it('closes the page that is left, and what lay above the one in the other tab', () => {
  const { getPathnameWithParams } = renderRouter({
    _layout: () => <Tabs UNSTABLE_router={dismissToTab} />,
    '(home)/_layout': () => <Stack />,
    '(home)/index': Page,
    '(home)/boosts': Page,
    'live/_layout': () => <Stack />,
    'live/index': Page,
    'live/event': Page,
    'promos/_layout': () => <Stack />,
    'promos/index': Page,
  });
  const go = (move: () => void, path: string) => {
    act(move);
    expect(getPathnameWithParams()).toBe(path);
  };
  go(() => router.push('/boosts'), '/boosts');
  go(() => router.navigate('/live'), '/live');
  go(() => router.push('/live/event'), '/live/event');
  go(() => router.dismissTo('/(home)'), '/');
  // `/boosts` lay above the home page and has to be gone, not just out of sight.
  expect(router.canDismiss()).toBe(false);
  // `/live/event` was closed when it was left, so this tab comes back with its index and nothing
  // to dismiss.
  go(() => router.navigate('/live'), '/live');
  expect(router.canDismiss()).toBe(false);
  // Into a tab that was never open.
  go(() => router.dismissTo('/promos'), '/promos');
});
