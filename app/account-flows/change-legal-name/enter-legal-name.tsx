export { EnterLegalNameScreen as default } from '@varantis/my-account/changes/legalName';
