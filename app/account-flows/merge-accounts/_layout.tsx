export { MergeAccountsLayout as default } from '@varantis/my-account/merge';
