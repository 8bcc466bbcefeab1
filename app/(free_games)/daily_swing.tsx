export { DailySwingGameRoute as default } from '@varantis/reward-center/freeGames';
