/*
 * Feeds live score messages to an EventLine through a stubbed subscription and checks what the
 * player reads as the match ends.
 */
import { act, render, screen } from '@testing-library/react-native';
import { getStreamManager, type StreamHandler } from '@varantis/core-data-stream';
import { LIVESCORES_DIFFUSION_MANAGER, livescoresDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { EventLine } from './EventLine';

jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual('@varantis/feature-flags'),
  // Turns every flag on except the one for live scores, so the line must follow the score
  // regardless of it.
  getFlag: (key: string) => key !== 'ff_livescores',
}));

it('follows each score once, whatever pages show live, and stays final when the score has gone', async () => {
  livescoresDiffusionState$.isConnected.set(true);
  const followers: StreamHandler[] = [];
  jest.spyOn(getStreamManager(LIVESCORES_DIFFUSION_MANAGER), 'subscribe').mockImplementation(async (_, handler) => {
    followers.push(handler);
    return () => {};
  });
  render(<EventLine eventId="e1" eventName="|Summit| at |Harbor|" sportId="basketball" eventStarted />);
  const settle = () => act(() => jest.advanceTimersByTimeAsync(10));
  // Needs a handler in followers, so the subscription has to settle before the first push.
  const push = (message: unknown) => act(() => followers[0]!('livescores/e1', message));
  await settle();
  expect(followers).toHaveLength(1);

  // Harbor comes first here, but the event name starts with Summit, so 61 must be shown before 58.
  const scores = [
    { team: 'Harbor', points: 58 },
    { team: 'Summit', points: 61 },
  ];
  await push({ period: 3, scores });
  expect(screen.getByText(/61.*58/)).toBeTruthy();
  await push({ period: 4, scores, postMatch: true });
  await push(null);
  expect(screen.getByText('Final')).toBeTruthy();
  expect(screen.queryByText('Live')).toBeNull();
});
