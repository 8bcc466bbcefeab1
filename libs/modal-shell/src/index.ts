export { coverablePage } from './layouts/coverablePage';
export { DialogLayout } from './layouts/DialogLayout';
export { ModalLayout } from './layouts/ModalLayout';
export { dialogScreenOptions, modalScreenOptions, sheetScreenOptions } from './layouts/screenOptions';

export { dismissPresentedRoute } from './shell/dismissPresentedRoute';
export { ignoreSecondTap } from './shell/ignoreSecondTap';
export { ModalShellProvider } from './shell/ModalShellProvider';
export { useModalShellInternal } from './shell/ModalShellContext';
export type { ModalShell, ModalShellState } from './shell/types';
export { useModalShellScreen } from './shell/useModalShellScreen';

export {
  ACCOUNT_MODAL_HOST,
  isModalShellSizePreset,
  MODAL_SHELL_SIZES,
  resolveModalShellSize,
  type ModalShellSize,
} from './size/modalShellSizes';

export { ModalFrame, type ModalFrameProps } from './frame/ModalFrame';
export { ModalShellHeader } from './frame/ModalShellHeader';
export { WebModalShell } from './frame/WebModalShell';

export {
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_FOOTER_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
} from './views/flowScreenClasses';
export { ModalCloseButton } from './views/ModalCloseButton';
export { ModalContentHeader } from './views/ModalContentHeader';
export { TextLink } from './views/TextLink';
