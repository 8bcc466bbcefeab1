/*
 * Opens a page of the Home tab from All Sports and replays the pop of an iPhone's swipe, to see
 * that useWayBack leads back to All Sports. The hook runs in the real router; only dismissTo is
 * replaced.
 */
import { act, renderHook } from '@testing-library/react-native';
import { router, Stack, useNavigationContainerRef } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { useWayBack } from './wayBack';

const Page = () => null;

function TabsLayout() {
  useWayBack();
  return <Tabs />;
}

it('leads an iPhone’s swipe back to the tab where the page was opened', () => {
  const { getPathname } = renderRouter({
    _layout: () => <Stack />,
    '(tabs)/_layout': TabsLayout,
    '(tabs)/(home)/_layout': { unstable_settings: { anchor: 'index' }, default: () => <Stack /> },
    '(tabs)/(home)/index': Page,
    '(tabs)/(home)/sport': Page,
    '(tabs)/all-sports/_layout': () => <Stack />,
    '(tabs)/all-sports/index': Page,
  });
  act(() => router.navigate('/all-sports'));
  // The anchor puts Home's index below /sport. A page that came first in its stack would get no
  // origin.
  act(() => router.navigate('/sport'));
  expect(getPathname()).toBe('/sport');

  const container = renderHook(useNavigationContainerRef).result.current;
  let state = container.getRootState();
  // Goes down to the innermost navigator, whose focused route is the page itself; useWayBack
  // compares that route's key with the action's source.
  while (state.routes[state.index]!.state) state = state.routes[state.index]!.state as typeof state;
  const source = state.routes[state.index]!.key;
  const goTo = jest.spyOn(router, 'dismissTo').mockReturnValue();
  act(() => container.dispatch({ type: 'POP', payload: { count: 1 }, source, target: state.key }));
  expect(goTo.mock.calls).toEqual([['/all-sports']]);
});
