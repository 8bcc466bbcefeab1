export { NeedHelpLayout as default } from '@varantis/login/recovery/need-help/NeedHelpLayout';
