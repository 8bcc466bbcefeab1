export { LeaderboardSlugLayout as default } from '@varantis/casino-leaderboards/layout';
