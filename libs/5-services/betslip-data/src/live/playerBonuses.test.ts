/*
 * Drives the hook with mocked query answers and checks what reaches the two stores,
 * `playerBonuses$` and the boost ladders of the betslip.
 */
import { renderHook } from '@testing-library/react-native';
import { playerScope } from '@varantis/platform';
import { useSportsbookBonuses } from '@varantis/reward-center-data/bonuses';
import { playerBonuses$ } from '../bonuses/playerBonuses';
import { betslipStore$ } from '../store';
import { usePlayerBonusesFeed } from './playerBonuses';

jest.mock('@varantis/reward-center-data/bonuses', () => ({
  ...jest.requireActual('@varantis/reward-center-data/bonuses'),
  useSportsbookBonuses: jest.fn(),
}));

const rungs = [{ legs: 3, operator: '>=', percent: 25 }];

// Without `data` the effect returns early, so nothing is stored before the first `answer`.
beforeEach(() => jest.mocked(useSportsbookBonuses).mockReturnValue({} as ReturnType<typeof useSportsbookBonuses>));

it('the slip knows how boosts grow, keeps that through an empty answer, and forgets it with the player', () => {
  const feed = renderHook(usePlayerBonusesFeed);
  const answer = (data: unknown) => {
    jest.mocked(useSportsbookBonuses).mockReturnValue({ data } as ReturnType<typeof useSportsbookBonuses>);
    feed.rerender({});
  };
  // The entry without an id reaches neither store, while 'plain' has no ladder and so appears
  // among the bonuses only.
  answer([
    { id: 'grows', token: { boostLadder: rungs } },
    { token: { boostLadder: rungs } },
    { id: 'plain', token: {} },
  ]);
  const known = { ladders: { grows: rungs }, bonuses: ['grows', 'plain'] };
  const slip = () => ({
    ladders: betslipStore$.boostLadders.peek(),
    bonuses: playerBonuses$.peek().map(({ id }) => id),
  });
  expect(slip()).toEqual(known);
  answer([]);
  expect(slip()).toEqual(known);
  // Runs the reset that the feed's module registered when it was imported; the mounted hook still
  // holds the empty answer and puts nothing back.
  playerScope.change();
  expect(slip()).toEqual({ ladders: {}, bonuses: [] });
});
