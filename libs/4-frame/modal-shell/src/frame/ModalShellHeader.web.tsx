import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useModalShellInternal } from '../shell/ModalShellContext';
import { ModalContentHeader } from '../views/ModalContentHeader';

/** Title and close control of the frame, for screens that leave them to it. */
export function ModalShellHeader() {
  const shell = useModalShellInternal();
  const isDesktopWeb = useIsDesktopWeb();
  if (!shell) return null;
  const { showCloseButton, title, useDefaultLayout } = shell.state;
  // In a narrow window there is no frame, but a screen without a close control still needs one.
  if (!showCloseButton && !(isDesktopWeb && useDefaultLayout)) return null;
  return <ModalContentHeader title={title} showCloseButton={showCloseButton} onClose={shell.close} />;
}
