import type { ComponentType } from 'react';
import { PlainHeader } from './PlainHeader';

export interface CodeScreenHeaderProps {
  title: string;
  showBackButton: boolean;
  onBack: () => void;
  onClose: () => void;
}

/** What the code screen shows of libraries that lie above this one. */
export interface CodeScreenParts {
  /** The modal shell's header row. */
  ModalContentHeader: ComponentType<CodeScreenHeaderProps>;
  /** Tells the modal shell the size of a screen. */
  useModalShellScreen: (screen: { size: 'flow'; transparentContent: boolean }) => void;
  /** The login's help. */
  NeedHelpLink: ComponentType<{ source: string }>;
  /** The classes of a flow screen's outer and content box. */
  FLOW_SCREEN_SHELL_CLASS: string;
  FLOW_SCREEN_CONTENT_CLASS: string;
}

export const plainParts: CodeScreenParts = {
  ModalContentHeader: PlainHeader,
  useModalShellScreen: () => undefined,
  NeedHelpLink: () => null,
  FLOW_SCREEN_SHELL_CLASS: 'flex-1 bg-bg-default pt-4 pb-8',
  FLOW_SCREEN_CONTENT_CLASS: 'flex-1 bg-bg-default px-4',
};
