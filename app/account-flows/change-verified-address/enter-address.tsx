export { EnterVerifiedAddressScreen as default } from '@varantis/my-account/changes/address';
