export { ChangeLegalNameLayout as default } from '@varantis/my-account/changes/legalName';
