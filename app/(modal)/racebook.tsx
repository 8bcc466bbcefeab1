export { RacebookRoute as default } from '@varantis/app-shell/RacebookRoute';
