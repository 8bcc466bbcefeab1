export { LobbyRoute as default } from '@varantis/casino-lobby/routes';
