/*
 * Reads and changes a player's mail preferences over the gateway. Both calls build the same
 * address from the account and pass the answer through one schema, so callers get the same
 * complete shape from either. An answer that doesn't fit the schema rejects the promise.
 */
import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient } from '@varantis/core-networking';
import { z } from 'zod';

/** Which mails a player gets. */
export const EmailPreferencesSchema = z
  .object({
    emailMarketingActivated: z.boolean(),
    emailLoginActivated: z.boolean(),
    hasOptedOutAllMarketing: z.boolean().nullish(),
  })
  .transform((preferences) => ({
    ...preferences,
    hasOptedOutAllMarketing: preferences.hasOptedOutAllMarketing ?? !preferences.emailMarketingActivated,
  }));
/**
 * The type after the transform: hasOptedOutAllMarketing is a plain boolean here. Where the answer
 * has null or nothing, it is the opposite of emailMarketingActivated, so true there gives false.
 */
export type EmailPreferences = z.output<typeof EmailPreferencesSchema>;

interface EmailAccount {
  jurisdictionCode: string;
  universe: string;
  playerId: string;
  signal?: AbortSignal;
}

const GET_TIMEOUT_MS = 10_000;
const PATCH_TIMEOUT_MS = 15_000;

const headers = { 'Content-Type': 'application/json' };

const buildUrl = (jurisdictionCode: string, universe: string, playerId: string): string =>
  `${getGlobalPamBaseUrl(jurisdictionCode)}/email-api/v1/email-accounts/universe/${universe}/player-id/${playerId}`;

export async function getEmailPreferences(account: EmailAccount): Promise<EmailPreferences> {
  const url = buildUrl(account.jurisdictionCode, account.universe, account.playerId);
  const options = { signal: account.signal, timeoutMs: GET_TIMEOUT_MS };
  const response = await ApiGatewayClient.get(url, headers, options);
  return EmailPreferencesSchema.parse(await response.json());
}

/** Returns what holds after the change. */
export async function patchEmailPreferences({
  body,
  ...account
}: EmailAccount & { body: EmailPreferences }): Promise<EmailPreferences> {
  // Picked by name so that other properties an object may carry at run time are not sent. The
  // player is named by the address alone.
  const { emailLoginActivated, emailMarketingActivated, hasOptedOutAllMarketing } = body;
  const response = await ApiGatewayClient.patch(
    buildUrl(account.jurisdictionCode, account.universe, account.playerId),
    JSON.stringify({ emailLoginActivated, emailMarketingActivated, hasOptedOutAllMarketing }),
    headers,
    { signal: account.signal, timeoutMs: PATCH_TIMEOUT_MS },
  );
  return EmailPreferencesSchema.parse(await response.json());
}
