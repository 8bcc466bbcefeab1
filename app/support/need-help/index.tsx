export { NeedHelpScreen as default } from '@varantis/login/recovery/need-help/NeedHelpScreen';
