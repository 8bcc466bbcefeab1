export { LeaderboardsTab as default } from '@varantis/casino-leaderboards/app';
