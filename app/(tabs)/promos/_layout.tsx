export { PromosLayout as default } from '@varantis/app-shell/PromosLayout';
