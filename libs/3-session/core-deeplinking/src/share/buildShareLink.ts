import { appsFlyer } from '@varantis/core-analytics';
import { deeplinkingConfig } from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { registerSharedBet } from './registerSharedBet';

export interface ShareLinkInput {
  /** The bet's own link from the back-end. Its query holds the share code. */
  deepLinkUrl: string;
  message?: string;
  selectionIds: string[];
  playerId?: string;
  /** Lines that differ from the main one, by selection id. */
  requestedLines?: Record<string, string>;
}

async function makeInviteLink(shareCode: string): Promise<string | null> {
  try {
    const link = await appsFlyer.generateInviteLink({
      channel: 'share_bet',
      campaign: 'user_share',
      userParams: {
        deep_link_value: 'betslip',
        deep_link_sub5: shareCode,
        af_channel: 'share_bet',
        af_campaign: 'user_share',
      },
    });
    return link || null;
  } catch {
    return null;
  }
}

function makeOneLink(shareCode: string): string | null {
  const [template] = deeplinkingConfig.oneLinkHosts;
  if (!template?.host) return null;
  const query = `deep_link_value=betslip&deep_link_sub5=${shareCode}&af_channel=share_bet`;
  return `https://${template.host}/${template.templateId}?${query}`;
}

function makeUniversalLink(shareCode: string, jurisdiction: string): string | null {
  const host = deeplinkingConfig.appLinkHost;
  if (!host) return null;
  const country = getCountry(jurisdiction);
  return `https://${host}/${country}/${jurisdiction}/bet/?deep_link_value=betslip&shortCode=${shareCode}`;
}

/**
 * The link by which a friend finds the same bet. Null when the bet can't be shared; rejects when the
 * back-end doesn't take it, because the link would lead to nothing.
 */
export async function buildShareLink(input: ShareLinkInput): Promise<{ url: string; message: string } | null> {
  const shareCode = /shortCode=([^&]*)/.exec(input.deepLinkUrl)?.[1];
  if (!shareCode) return null;
  const jurisdiction = getCurrentJurisdiction()?.jurisdictionCode ?? 'nj';
  if (input.selectionIds.length > 0) await registerSharedBet(shareCode, input);

  const url = (await makeInviteLink(shareCode)) ?? makeOneLink(shareCode) ?? makeUniversalLink(shareCode, jurisdiction);
  return url ? { url, message: `${input.message ?? ''} ${url}`.trim() } : null;
}
