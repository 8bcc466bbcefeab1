/*
 * Asks for a password reset in the caller's words. The button calls onResetPassword alone, not
 * onDismiss as well, so that handler has to close the overlay itself, as the one in LoginScreen
 * does.
 */
import { Overlay } from '@varantis/ui/Overlay';

interface PostMergePasswordResetOverlayProps {
  open: boolean;
  title: string;
  body: string;
  onResetPassword: () => void;
  onDismiss: () => void;
}

export const PostMergePasswordResetOverlay = (props: PostMergePasswordResetOverlayProps) => (
  <Overlay
    open={props.open}
    type="modal"
    size="sm"
    showClose
    textAlign="left"
    onOpenChange={(isOpen) => {
      if (!isOpen) props.onDismiss();
    }}
    content={{
      title: props.title,
      body: props.body,
      primaryCta: 'Reset Password',
      primaryButton: { onPress: props.onResetPassword },
    }}
  />
);
