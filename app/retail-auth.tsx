export { RetailAuthRoute as default } from '@varantis/app-shell/RetailAuthRoute';
