/*
 * Draws a link that opens the chat and passes on where the player came from. Calling useLiveChat
 * also copies the feature flags into the state that the service reads on a press.
 */
import { Link } from '@varantis/ui/Link';
import { cx } from '@varantis/ui/styling';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import type { LiveChatSource } from '../service/types';
import { useLiveChat } from './useLiveChat';

interface LiveChatLinkProps {
  source: LiveChatSource;
  /** "Chat with us" without them. */
  children?: ReactNode;
  accessibilityLabel?: string;
  className?: string;
  textClassName?: string;
  /** Runs inside a sentence. */
  inline?: boolean;
}

export function LiveChatLink(props: LiveChatLinkProps) {
  const { source, accessibilityLabel = 'Open live chat', className, textClassName, inline = false } = props;
  const { openChat } = useLiveChat();
  // The promise is dropped: a page that does not open shows up in the state's error.
  const press = () => void openChat(source);
  // Only null or undefined children give way to the default text.
  const content = props.children ?? <Text className={textClassName}>Chat with us</Text>;

  return (
    <Link
      inline={inline}
      color="fg-default"
      accessibilityLabel={accessibilityLabel}
      className={inline ? className : cx('min-w-11', className)}
      onPress={press}
    >
      {content}
    </Link>
  );
}
