export { BoardFromCasino as default } from '@varantis/casino-leaderboards/app';
