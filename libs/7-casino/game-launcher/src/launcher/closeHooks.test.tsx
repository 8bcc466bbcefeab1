/*
 * Mounts the hook with one route already known, plays further routes and compares the close
 * requests with those expected.
 */
import { renderHook } from '@testing-library/react-native';
import { gameCloseRequestedTopic, messageBus, routeStateTopic } from '@varantis/core-data-stream';

import { useCloseOnRouteChange } from './closeHooks';

it.each([
  ['closes with the page that it was opened on', true, ['/', '/casino'], ['quickplay']],
  ['stays when a login returns to the page', true, ['/login', '/casino'], []],
  ['stays on a page whose details change', true, ['/casino', '/casino'], []],
  ['asks nothing when no game is open', false, ['/', '/casino'], []],
])('a game %s', (_what, isActive, paths, expected) => {
  const asked: unknown[] = [];
  const stop = messageBus.on(gameCloseRequestedTopic, ({ target }) => asked.push(target));
  const [first, ...others] = paths.map((pathname) => ({ pathname, params: {} }));
  // Emitted before the hook mounts, so it serves as the page the game was opened on. From '/' to
  // '/casino' then asks once to close 'quickplay'.
  messageBus.emit(routeStateTopic, first!);
  const { unmount } = renderHook(() => useCloseOnRouteChange(isActive, 'quickplay'));
  for (const route of others) messageBus.emit(routeStateTopic, route);
  expect(asked).toEqual(expected);
  unmount();
  stop();
});
