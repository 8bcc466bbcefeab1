export { FreeToPlayGameScreen as default } from '@varantis/reward-center/freeGames';
