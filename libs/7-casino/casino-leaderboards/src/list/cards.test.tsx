/*
 * Checks that both cards follow the player's tier while they are on screen. A real list machine
 * runs, so the tier takes its whole way from the message bus through the store into the card.
 */
import { act, render, screen } from '@testing-library/react-native';
import { messageBus, rewardsTierStateTopic } from '@varantis/core-data-stream';

import type { BoardInfo } from '../api/records';
import { createRouterLeaderboardsNavigationService } from '../navigation';
import { createTestService, start, stopAll } from '../shared/testing';
import { LeaderboardCard } from './LeaderboardCard';
import { LeaderboardCardUnified } from './LeaderboardCardUnified';
import { createListMachine } from './listMachine';
import { initListStore } from './store';

/**
 * The board names its tier by a code, while the messages below carry a tier name; the two have to
 * be matched.
 */
const board: BoardInfo = { id: 12, name: 'Crest Race', status: 'OPEN', priority: 1, targetTier: 'ZNT' };

afterEach(stopAll);

it.each([LeaderboardCard, LeaderboardCardUnified])(
  'an invited member joins their tier’s board, for which no credits are told',
  async (Card) => {
    // The cards find this store through getListStore, so it must exist before they render.
    const store = initListStore();
    const navigationService = createRouterLeaderboardsNavigationService({ boardBasePath: '/boards' });
    start(createListMachine({ service: createTestService(), store, navigationService }));
    // Wrapped in act, so that the card has redrawn before the next expectation.
    const tell = (tierName: string) => act(() => messageBus.emit(rewardsTierStateTopic, { status: 'ready', tierName }));
    await tell('Virelle');
    render(<Card board={board} isAuthenticated />);
    expect(screen.getByRole('button', { name: /Zenith Crest Tier Required/ })).toBeTruthy();
    await tell('ZENITH CREST');
    expect(screen.getByRole('button', { name: 'Opt In - Crest Race' })).toBeTruthy();
  },
);
