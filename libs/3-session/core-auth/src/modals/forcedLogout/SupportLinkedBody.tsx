/*
 * Builds a centred sentence with a live chat link in its middle, for forced logout and login error
 * notices alike.
 */
import { Body } from '@varantis/ui/Body';
import { getAuthModalParts } from '../authModalParts';
import type { SupportLinked } from './forcedLogoutConfig';

export function SupportLinkedBody({ before, after, chatSource }: SupportLinked) {
  // Read on render, not on import, so a link registered during start-up is used.
  const { LiveChatLink } = getAuthModalParts();
  return (
    <Body size="md" className="text-center">
      {before}
      <LiveChatLink
        inline
        source={chatSource}
        accessibilityLabel="Open live chat"
        className="body-md-bold text-fg-primary underline"
      >
        contact support
      </LiveChatLink>
      {after}
    </Body>
  );
}
