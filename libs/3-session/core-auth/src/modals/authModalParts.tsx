import { getSettings } from '@varantis/core-buildtime-config';
import type { ComponentType, ReactNode } from 'react';
import { AddressLink } from './rgText/AddressLink';

interface SupportChatLinkProps {
  source: string;
  inline?: boolean;
  accessibilityLabel?: string;
  className?: string;
  children?: ReactNode;
}

/** What the modals show of libraries that lie above this one. */
interface AuthModalParts {
  /** The live chat's link, which opens the chat that the feature flags choose. */
  LiveChatLink: ComponentType<SupportChatLinkProps>;
}

/** The chat's page in the browser: a player whose account is suspended must reach support in any case. */
const ChatPageLink = ({ source, accessibilityLabel, className, children }: SupportChatLinkProps) => (
  <AddressLink
    address={`${getSettings().liveChatUrl}?source=${encodeURIComponent(source)}`}
    accessibilityLabel={accessibilityLabel}
    className={className}
  >
    {String(children)}
  </AddressLink>
);

const parts: AuthModalParts = { LiveChatLink: ChatPageLink };

/** Start-up calls this before the first screen. */
export function registerAuthModalParts(given: Partial<AuthModalParts>): void {
  Object.assign(parts, given);
}

export const getAuthModalParts = (): Readonly<AuthModalParts> => parts;
