export { CollectionRoute as default } from '@varantis/casino-lobby/routes';
