export { GameFallbackRoute as default } from '@varantis/app-shell/GameFallbackRoute';
