export { MergeVerifyMFARoute as default } from '@varantis/my-account/merge';
