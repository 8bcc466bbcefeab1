/** The casino's jackpots: their amounts, and where they show. */
export { JackpotBadge } from './JackpotBadge';
export { JackpotEngine } from './JackpotEngine';
export type { JackpotApiResponseSchema } from './jackpotService';
export { JackpotRow } from './JackpotRow';
export { JackpotSections } from './JackpotSections';
export { registerJackpots } from './topics';
