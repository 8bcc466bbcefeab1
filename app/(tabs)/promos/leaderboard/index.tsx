export { LeaderboardsRedirect as default } from '@varantis/casino-leaderboards/app';
