import { renderHook } from '@testing-library/react-native';
import { playerScope } from '@varantis/platform';
import { useSportsbookBonuses } from '@varantis/reward-center-data/bonuses';
import { playerBonuses$ } from '../bonuses/playerBonuses';
import { usePlayerBonusesFeed } from './playerBonuses';

jest.mock('@varantis/reward-center-data/bonuses', () => ({
  ...jest.requireActual('@varantis/reward-center-data/bonuses'),
  useSportsbookBonuses: jest.fn(),
}));

beforeEach(() => jest.mocked(useSportsbookBonuses).mockReturnValue({} as ReturnType<typeof useSportsbookBonuses>));

it('the slip knows the bonuses, keeps them through an empty answer, and forgets them with the player', () => {
  const feed = renderHook(usePlayerBonusesFeed);
  const answer = (data: unknown) => {
    jest.mocked(useSportsbookBonuses).mockReturnValue({ data } as ReturnType<typeof useSportsbookBonuses>);
    feed.rerender({});
  };
  const known = () => playerBonuses$.peek().map(({ id }) => id);
  answer([{ id: 'a' }, { token: {} }, { id: 'b' }]);
  expect(known()).toEqual(['a', 'b']);
  answer([]);
  expect(known()).toEqual(['a', 'b']);
  playerScope.change();
  expect(known()).toEqual([]);
});
