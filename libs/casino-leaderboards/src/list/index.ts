/** What the list of boards shares with whoever shows a board. */
export { EVENT_TYPE_LABEL, TIER, TIER_LABEL } from './tiers';
