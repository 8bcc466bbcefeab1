export { ChangeVerifiedAddressVerifyMFARoute as default } from '@varantis/my-account/changes/address';
