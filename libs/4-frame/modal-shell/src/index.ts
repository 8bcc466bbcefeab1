export { coverablePage } from './layouts/coverablePage';
export { DialogLayout } from './layouts/DialogLayout';
export { ModalLayout } from './layouts/ModalLayout';
export { dialogScreenOptions, modalScreenOptions, sheetScreenOptions } from './frame/screenOptions';

export { dismissPresentedRoute } from './shell/dismissPresentedRoute';
export { ignoreSecondTap } from './shell/ignoreSecondTap';
export { useModalShellInternal } from './shell/ModalShellContext';
export { useModalShellScreen } from './shell/useModalShellScreen';

export { ACCOUNT_MODAL_HOST, MODAL_SHELL_SIZES } from './size/modalShellSizes';

export { ModalFrame, type ModalFrameProps } from './frame/ModalFrame';

export {
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_FOOTER_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
} from './views/flowScreenClasses';
export { ModalCloseButton } from './views/ModalCloseButton';
export { ModalContentHeader } from './views/ModalContentHeader';
