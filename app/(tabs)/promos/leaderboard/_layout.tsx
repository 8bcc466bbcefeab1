export { LeaderboardLayout as default } from '@varantis/casino-leaderboards/layout';
