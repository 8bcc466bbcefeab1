export { avatarEdgeInsets, SBKButton, type SBKButtonProps, SBKButtonStyles } from './SBKButton';
export {
  addMinPaddingY,
  borderRadiusMap,
  stripAvatarConstraints,
  stripAvatarPadding,
  stripBorderRadius,
  stripPaddingY,
} from './wrapperClasses';
