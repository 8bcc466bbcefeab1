/** The list of competitions. */
export { LeaderboardsCarousel } from './LeaderboardsCarousel';
export { LeaderboardsTab } from './LeaderboardsTab';
