export { ChangeVerifiedAddressLayout as default } from '@varantis/my-account/changes/address';
