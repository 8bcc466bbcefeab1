export { MergeInProgressScreen as default } from '@varantis/my-account/merge';
