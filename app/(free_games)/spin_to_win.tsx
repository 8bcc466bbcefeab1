export { SpinToWinGameRoute as default } from '@varantis/reward-center/freeGames';
