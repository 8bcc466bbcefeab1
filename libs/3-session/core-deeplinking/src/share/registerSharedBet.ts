/*
 * Posts a bet's selections to the back-end under the share code; buildShareLink awaits this before
 * it makes a link, so a failure here means no link.
 */
import { sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import type { ShareLinkInput } from './buildShareLink';

/** Puts the bet's selections under its share code, where the friend's app looks them up. */
export async function registerSharedBet(
  shareCode: string,
  { selectionIds, requestedLines = {}, playerId = '' }: ShareLinkInput,
): Promise<void> {
  const base = sportsbookConfig.registerShareBetUrl(getCurrentJurisdiction()?.jurisdictionCode);
  if (!base) throw new Error('Unable to resolve registerShareBetUrl: no jurisdiction available');
  const hasLines = Object.keys(requestedLines).length > 0;
  // Spreading false adds nothing, so without differing lines the body is just
  // {"selectionIds":["s1","s2"]}.
  const body = JSON.stringify({ selectionIds, ...(hasLines && { requestedLines }) });
  await ApiGatewayClient.post(`${base}/${shareCode}`, body, { PlayerId: playerId });
}
