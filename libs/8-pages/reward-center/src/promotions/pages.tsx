/*
 * Two tabs over the same list: games behind the PlayGate, and the FAQ with the casino's articles
 * added.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';

import { SportsbookPromotionsList } from './SportsbookPromotionsList';

export const GamesTab = () => (
  <PlayGate>
    <SportsbookPromotionsList vertical="games" />
  </PlayGate>
);
export const LearnTab = () => <SportsbookPromotionsList vertical="faq" includeRewardsCenterInfo />;
