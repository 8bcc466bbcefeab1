/*
 * Offers the live chat as a link in two shapes, a block that can be pressed or a run of text
 * inside a sentence. Both open the chat with the caller's source and share the same content and
 * accessible name.
 */
import { Body } from '@varantis/ui/Body';
import { cx } from '@varantis/ui/styling';
import type { ReactNode } from 'react';
import { Pressable, Text } from 'react-native';
import type { LiveChatSource } from '../service/types';
import { getInlineTextLinkProps } from './getInlineTextLinkProps';
import { useLiveChat } from './useLiveChat';

export interface LiveChatLinkProps {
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
  const press = () => void openChat(source);
  // An empty string counts as content and replaces the default text; null and undefined do not.
  // The textClassName reaches the default text alone, so callers with children style them
  // themselves.
  const content = props.children ?? <Text className={textClassName}>Chat with us</Text>;

  // Inside a sentence the link must be text to wrap with the words around it, so it goes without
  // the 44-pixel minimum size. On the web the helper also adds keyboard focus and the Enter key.
  if (inline) {
    return (
      <Body tag="span" className={className} accessibilityLabel={accessibilityLabel} {...getInlineTextLinkProps(press)}>
        {content}
      </Body>
    );
  }
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      className={cx('min-h-[44px] min-w-[44px] justify-center', className)}
      onPress={press}
    >
      {content}
    </Pressable>
  );
}
