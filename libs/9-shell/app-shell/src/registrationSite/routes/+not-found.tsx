export { SportsbookPage as default } from '@varantis/registration/layout';
