export { HelpPageScreen as default } from '@varantis/app-shell/HelpPageScreen';
