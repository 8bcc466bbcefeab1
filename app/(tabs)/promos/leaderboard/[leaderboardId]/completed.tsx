export { CompletedScreen as default } from '@varantis/casino-leaderboards/board';
