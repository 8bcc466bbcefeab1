export { GamePlayScreen as default } from '@varantis/game-launcher/overlay';
