/** What stands around the pages of a board. Every visit loads it, so it is small. */
export { LeaderboardLayout, LeaderboardSlugLayout } from './LeaderboardLayout';
