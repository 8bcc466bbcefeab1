export { DialogLayout as default } from '@varantis/modal-shell';
