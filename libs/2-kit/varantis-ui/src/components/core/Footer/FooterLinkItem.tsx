/*
 * Turns one link record into a pressable line of text. A chat link with a handler becomes a
 * button; everything else gets its address from getTarget and its press behaviour from linkProps.
 */
import { Icon } from '../Icon/Icon';
import { linkProps } from '../Link/linkProps';
import type { LinkOpener } from '../Link/openLink';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';
import { defaultOpenLink } from './defaultOpenLink';
import type { FooterLink } from './footerLinks';
import { getHelpEndpoint, type HelpPathMap, LIVE_CHAT_URL } from './getHelpEndpoint';

export interface FooterLinkOptions {
  /** Base of help addresses. */
  helpUrl?: string;
  /**
   * Handed to getHelpEndpoint; a key absent from this map is itself used as the path, so 'Help'
   * would end in "/Help".
   */
  helpPathConfig?: HelpPathMap;
  onLinkPress?: LinkOpener;
  onLiveChatPress?: () => void;
  leftAlign?: boolean;
}

const CHAT = 'chat_launch';

/**
 * Picks the address in a fixed order: chat, then the link's own url, then the help page. For
 * 'HouseRules' with the default map that is the help base plus "/house-rules". It runs during
 * render, so a url getter is read then.
 */
const getTarget = (
  { url, helpEndpoint }: FooterLink,
  { helpUrl, helpPathConfig }: FooterLinkOptions,
): string | undefined => {
  if (helpEndpoint === CHAT) return LIVE_CHAT_URL();
  return url || (helpEndpoint ? getHelpEndpoint(helpEndpoint, helpUrl, helpPathConfig) : undefined);
};

// Two lines of text with their spacing are less than a finger's width apart.
const SLOP = { top: 8, bottom: 8 };

export function FooterLinkItem({ link, ...options }: FooterLinkOptions & { link: FooterLink }) {
  const { onLiveChatPress, onLinkPress = defaultOpenLink, leftAlign = false } = options;
  const opensChat = link.helpEndpoint === CHAT && onLiveChatPress;
  // The wrapper calls the chat handler without the press event. Without a handler, a chat link
  // falls through to the chat address.
  const press = opensChat
    ? { role: 'button' as const, onPress: () => onLiveChatPress() }
    : linkProps(getTarget(link, options), onLinkPress);
  return (
    <Pressable
      className={`w-full flex-row flex-wrap py-2xs ${leftAlign ? 'items-start' : 'items-center'}`}
      aria-label={link.label}
      hitSlop={SLOP}
      {...press}
    >
      <Body size="sm" color="fg-text-link">
        {link.label}
      </Body>
      {(link.external || link.helpEndpoint) && (
        <Icon name="ui_launch" size="2xs" color="fg-text-link" className="m-2xs" decorative />
      )}
    </Pressable>
  );
}
