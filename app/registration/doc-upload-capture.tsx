export { DocCaptureStep as default } from '@varantis/registration/capture';
