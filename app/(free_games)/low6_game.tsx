export { Low6GameRoute as default } from '@varantis/reward-center/freeGames';
