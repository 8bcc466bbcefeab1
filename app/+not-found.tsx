export { NotFoundScreen as default } from '@varantis/app-shell/NotFoundScreen';
