/*
 * Asks the service of the current jurisdiction about one identifier. The answer must be a bare
 * JSON boolean; for anything else `parse` throws, so an unexpected answer rejects instead of
 * passing for a free address.
 */
import { getGlobalPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { z } from 'zod';

const UniquenessSchema = z.boolean();

/** True when no account has the address or the number yet. */
export async function checkIdentifierUniqueness(question: {
  field: 'email' | 'phone';
  value: string;
  universe: string;
}): Promise<boolean> {
  const { field, value, universe } = question;
  const base = getGlobalPamBaseUrl(requirePamJurisdictionCode(getCurrentJurisdiction()?.jurisdictionCode));
  // The field's name is itself the key, and the value is encoded: a "+" becomes "%2B".
  const query = new URLSearchParams({ [field]: value, universe });
  const response = await ApiGatewayClient.get(`${base}/global-accounts/identifier-uniqueness?${query}`);
  return UniquenessSchema.parse(await response.json());
}
