/** The casino's jackpots: their amounts, and where they show. */
export { JackpotBadge, JackpotBadgeCasino } from './JackpotBadge';
export { JackpotEngine } from './JackpotEngine';
export type { JackpotApiResponseSchema } from './jackpotService';
export { useJackpotData } from './jackpotStore';
export { JackpotRow } from './JackpotRow';
export { JackpotSections } from './JackpotSections';
export { JackpotTray, JackpotTraySkeleton } from './JackpotTray';
export { LinkedProgressiveSection, LinkedProgressiveTicker } from './LinkedProgressive';
export { batchRegisterTopic, pollCompletedTopic, registerJackpots, targetsUpdatedTopic } from './topics';
