export { ChangeVerifiedAddressSuccessScreen as default } from '@varantis/my-account/changes/address';
