export { GameDeeplinkRoute as default } from '@varantis/casino-lobby/routes';
