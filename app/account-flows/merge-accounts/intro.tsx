export { IntroScreen as default } from '@varantis/my-account/merge';
