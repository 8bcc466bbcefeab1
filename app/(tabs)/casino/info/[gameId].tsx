export { GameInfoRoute as default } from '@varantis/casino-lobby/routes';
