export { DocUploadIntroScreen as default } from '@varantis/identity/capture';
