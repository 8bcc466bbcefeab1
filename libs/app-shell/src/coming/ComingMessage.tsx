/*
 * Draws the message for an unfinished page: an icon, the page's title as a heading, a fixed text
 * and, if the caller gives a way home, a button. It knows nothing of routes or modals, so the same
 * body serves a full page and a modal.
 */
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Typography } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { MessagePage } from '../entries/MessagePage';

interface ComingMessageProps {
  title: string;
  /**
   * Without it the button is left out, as in the modal, where the header already offers a way to
   * close.
   */
  onGoHome?: () => void;
  /** Background class. */
  className?: string;
}

export const ComingMessage = ({ title, onGoHome, className }: ComingMessageProps) => (
  <MessagePage testID="coming-page" className={className}>
    <View className="size-16 items-center justify-center rounded-full bg-bg-layer-two">
      <Icon name="ui_sparkles" size={28} color="fg-primary" decorative />
    </View>
    <Typography variant="heading" size="md" accessibilityRole="header">
      {title}
    </Typography>
    <Typography color="fg-moderate" className="max-w-xs text-center">
      We’re still putting the finishing touches to this page. It will be here soon.
    </Typography>
    {onGoHome && (
      <Button
        type="secondary"
        className="self-center"
        text="Go Home"
        accessibilityLabel="Go to home screen"
        onPress={onGoHome}
      />
    )}
  </MessagePage>
);
