/*
 * Runs headerBackAction from one step over three different stacks, and checks both the answer it
 * returns and the call it makes.
 */
import { flowActions, PATHS } from '@varantis/sign-up-journey/flow';
import { headerBackAction } from './headerBackAction';

// The flow's state outlives a single case, so each one starts from the same journey and step.
beforeEach(() => {
  flowActions.initialize({ jurisdiction: 'ms' });
  flowActions.setCurrentPath(PATHS.FIND_INFO);
});

// Only the first stack has the preceding step, credentials, right below. In the second another
// step lies there, and in the third nothing does.
it.each([
  [['credentials', 'find-info'], 'goBack', []],
  [['identity-review', 'find-info'], 'navigate', ['/registration/credentials']],
  [['find-info'], 'navigate', ['/registration/credentials']],
])('with %j below it goes back by "%s"', (names, expected, routes) => {
  const went: unknown[] = [];
  const navigation = {
    getState: () => ({ index: names.length - 1, routes: names.map((name) => ({ name })) }),
    goBack: jest.fn(),
  };
  const action = headerBackAction({
    navigation,
    navigate: (route) => went.push(route),
    currentScreenId: PATHS.FIND_INFO,
  });
  expect(action).toBe(expected);
  expect(went).toEqual(routes);
  expect(navigation.goBack).toHaveBeenCalledTimes(expected === 'goBack' ? 1 : 0);
});
