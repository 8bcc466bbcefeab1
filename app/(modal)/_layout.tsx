export { ModalLayout as default } from '@varantis/modal-shell';
