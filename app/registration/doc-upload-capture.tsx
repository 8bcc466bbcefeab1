export { DocCaptureStep as default } from '@varantis/identity/capture';
