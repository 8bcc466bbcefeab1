export { ChangeLegalNameSuccessScreen as default } from '@varantis/my-account/changes/legalName';
