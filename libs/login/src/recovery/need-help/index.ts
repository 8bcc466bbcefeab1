export { HelpRow, type HelpRowProps } from './HelpRow';
export { NeedHelpLayout } from './NeedHelpLayout';
export { NeedHelpLink, type NeedHelpLinkProps } from './NeedHelpLink';
export { NeedHelpScreen } from './NeedHelpScreen';
export { NeedHelpSheet, type NeedHelpSheetProps } from './NeedHelpSheet';
