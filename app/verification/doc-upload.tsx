export { DocUploadIntroScreen as default } from '@varantis/registration/capture';
