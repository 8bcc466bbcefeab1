/*
 * Asks an outside service whether an email address can be used and turns its answer into a
 * validation result. The request runs behind a feature flag and has the same time limit as the
 * uniqueness check. A timeout, a network error or an answer of another shape lets the address
 * pass.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { fetchWithTimeout } from '@varantis/core-networking';
import { getFlag } from '@varantis/feature-flags';
import { ID } from '@varantis/sign-up-journey/flow';
import { z } from 'zod';
import { CHECK_LIMIT_MS } from './checkUniqueness';
import type { CheckResult, ValidationRule } from './runValidators';

/**
 * The fields may be missing or null, but the list must be there. An answer without it fails to
 * parse and is treated as no answer.
 */
export const EmailValidationSchema = z.object({
  Items: z.array(
    z.object({
      ResponseCode: z.string().nullish(),
      IsDisposableOrTemporary: z.boolean().nullish(),
      Risk: z.string().nullish(),
    }),
  ),
});

async function validateEmailWithLoqate(email: string): Promise<unknown> {
  const { emailValidationApiRoot, loqateEmailApiKey } = getSettings();
  const query = new URLSearchParams({ Key: loqateEmailApiKey, Email: email, AdditionalFields: 'True' });
  const response = await fetchWithTimeout(
    `${emailValidationApiRoot}/EmailValidation/Interactive/Validate/v2.00/json6.ws?${query}`,
    { timeoutMs: CHECK_LIMIT_MS },
  );
  return response.json();
}

async function check(email: string | undefined): Promise<CheckResult> {
  if (!email || !getFlag('ff_vrnLoqateEmailValidation')) return { isValid: true };
  // The service only helps: without its answer every address is accepted.
  const answer = await validateEmailWithLoqate(email)
    .then(EmailValidationSchema.parse)
    .catch(() => null);
  // One address was sent, so the first entry is the one that counts. An empty list gives undefined
  // and accepts the address.
  const item = answer?.Items[0];
  if (!item || item.ResponseCode === 'Timeout') return { isValid: true };
  // Comes before the general refusal, so an address that is both disposable and of high risk gets
  // the more precise message.
  if (item.IsDisposableOrTemporary) {
    return { isValid: false, message: 'Temporary or disposable email addresses are not allowed.' };
  }
  if (item.ResponseCode === 'Invalid' || item.Risk === 'High') {
    return { isValid: false, message: 'This email address cannot be verified. Try a different one.' };
  }
  return { isValid: true };
}

export const checkLoqateEmail = (): ValidationRule => ({ field: ID.EMAIL, check });
