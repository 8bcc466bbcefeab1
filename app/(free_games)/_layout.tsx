export { GamesLayout as default } from '@varantis/reward-center/freeGames';
