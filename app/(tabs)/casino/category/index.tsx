export { CategoryFallbackRoute as default } from '@varantis/casino-lobby/routes';
