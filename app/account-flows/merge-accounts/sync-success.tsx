export { SyncSuccessScreen as default } from '@varantis/my-account/merge';
