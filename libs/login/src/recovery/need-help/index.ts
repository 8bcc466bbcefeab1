export { HelpRow } from './HelpRow';
export { NeedHelpLayout } from './NeedHelpLayout';
export { NeedHelpLink } from './NeedHelpLink';
export { NeedHelpScreen } from './NeedHelpScreen';
export { NeedHelpSheet } from './NeedHelpSheet';
