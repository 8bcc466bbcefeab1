/*
 * A "Need help?" link to the live chat with a fixed source; RequestSecurityCodeLayout shows it
 * when given no footer.
 */
import { LiveChatLink } from '@varantis/live-chat';
import { Body } from '@varantis/ui/Typography';

export const HelpChatLink = () => (
  <LiveChatLink source="request-security-code" accessibilityLabel="Need help?" className="self-center px-md">
    <Body size="md-bold" color="fg-primary" className="text-center">
      Need help?
    </Body>
  </LiveChatLink>
);
