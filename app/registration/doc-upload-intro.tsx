export { DocUploadStep as default } from '@varantis/registration/steps';
