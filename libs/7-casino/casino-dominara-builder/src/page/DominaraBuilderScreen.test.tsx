/*
 * Checks that the game can be left while the play gate hides it. The mocked gate shows its button
 * and drops its children, so the game itself never mounts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createActor } from 'xstate';

import { createPageNavigationMachine } from '../navigation/navigationMachine';
import type { NavigationService } from '../navigation/navigationService';
import { TierGamePage } from './DominaraBuilderScreen';

// The player takes a break.
jest.mock('@varantis/casino-ui/playGate', () => {
  const { Button } = jest.requireActual<typeof import('@varantis/ui/Button')>('@varantis/ui/Button');
  return { PlayGate: ({ action }: { action: object }) => <Button {...action} /> };
});
jest.mock('./PageRoot', () => ({}));
jest.mock('./RcBoostInfo', () => ({}));
jest.mock('./runPage', () => ({}));

it('is left by its button also during a break from play', () => {
  const closePage = jest.fn();
  // The press counts only if `TierGamePage` has set `isShown`, as a closed machine ignores CLOSE.
  // `closePage` is the one service method that this path calls.
  const actor = createActor(createPageNavigationMachine({ closePage } as unknown as NavigationService)).start();
  render(<TierGamePage />);
  fireEvent.press(screen.getByText('Back'));
  expect(closePage).toHaveBeenCalledTimes(1);
  actor.stop();
});
