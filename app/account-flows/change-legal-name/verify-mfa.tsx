export { ChangeLegalNameVerifyMFARoute as default } from '@varantis/my-account/changes/legalName';
