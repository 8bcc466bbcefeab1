/*
 * Closes the play gate and renders the three board routes, to check that the results of a finished
 * board can still be reached.
 */
import { render, screen } from '@testing-library/react-native';

import { CompetitionRoute, CompletedRoute, DetailsRoute } from './screens';

jest.mock('@varantis/feature-flags', () => ({ useCasinoFlag: () => true, useFlagsKnown: () => true }));
jest.mock('expo-router', () => ({ useLocalSearchParams: () => ({ slug: '12' }) }));
// The player takes a break: whatever stands behind the gate is out of reach.
jest.mock('@varantis/casino-ui/playGate', () => ({ PlayGate: () => null }));
// The mock gives back its variant as plain text, so the page can be found by searching the
// rendered tree.
jest.mock('./hosts', () => ({
  CasinoLeaderboardBoardFeature: ({ variant }: { variant: string }) => `the ${variant} page`,
}));

it.each([
  ['completed', true, CompletedRoute],
  ['competition', false, CompetitionRoute],
  ['details', false, DetailsRoute],
])('during a break from play the %s page of a board is there: %s', (variant, isShown, Route) => {
  render(<Route />);
  expect(JSON.stringify(screen.toJSON()).includes(`the ${variant} page`)).toBe(isShown);
});
