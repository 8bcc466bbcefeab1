import { BRANDS, getBrand, getRuntimeEnv, pamApiOrigin } from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, fetchChecked, pathSegment } from '@varantis/core-networking';
import { getProduct } from '@varantis/sign-up-journey/offerContent';
import { z } from 'zod';

function getRegionalBase(service: 'gw/growth' | 'sb'): string {
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  const brand = getBrand() === BRANDS.BQ ? 'bq' : 'vrn';
  const region = code ? `/regions/${getCountry(code)}/locations/${code}/brands/${brand}` : '';
  return `${pamApiOrigin(getRuntimeEnv())}${region}/${service}`;
}

export const getGrowthBase = (): string => getRegionalBase('gw/growth');
export const getSbBase = (): string => getRegionalBase('sb');

/** Only a plain yes counts. */
export const PromoValidationSchema = z.object({
  valid: z
    .unknown()
    .optional()
    .transform((valid) => valid === true),
});
type PromoValidation = z.output<typeof PromoValidationSchema>;

/** Rejects when the code could not be checked. */
export async function validatePromoCode(code: string, timeoutMs?: number): Promise<PromoValidation> {
  const url = `${getGrowthBase()}/v4/customer/promocode/${pathSegment(code)}/validate`;
  const body = JSON.stringify({ origin: 'registration', product: getProduct() });
  const answer = await fetchChecked(
    () => ApiGatewayClient.post(url, body, undefined, { timeoutMs }),
    PromoValidationSchema,
  );
  if (answer.kind !== 'ok') throw answer.error;
  return answer.data;
}

/** "invalid": the code is no good. "error": nobody knows, since it could not be checked. */
export type PromoFailure = 'invalid' | 'error';

interface BcValidation {
  valid: boolean;
  promoCode: string | null;
  error?: PromoFailure;
}

const messageOf = (error: unknown): string => (error instanceof Error ? error.message : '');

/** The service refuses a code, as against failing to check it. */
export const isRefusal = (error: unknown): boolean => /not found|invalid|expired/i.test(messageOf(error));

function sortFailure(error: unknown): PromoFailure {
  if (/waf token|network|timeout|abort|fetch/i.test(messageOf(error))) return 'error';
  return isRefusal(error) ? 'invalid' : 'error';
}

/** Checks the code of the link that opened registration. Never rejects. */
export async function validateBcParam(raw: string): Promise<BcValidation> {
  const promoCode = raw.trim();
  if (!promoCode) return { valid: false, promoCode: null };
  try {
    const { valid } = await validatePromoCode(promoCode);
    return valid ? { valid, promoCode } : { valid, promoCode: null, error: 'invalid' };
  } catch (error) {
    return { valid: false, promoCode: null, error: sortFailure(error) };
  }
}

export const DefaultCodeSchema = z.object({ code: z.string().min(1).nullish() });

/** What everybody gets who brings no code. Null when there is none, or when nobody knows. */
export async function getDefaultPromoCode(): Promise<string | null> {
  const url = `${getSbBase()}/v3/customer/default-code/product/${getProduct()}`;
  const answer = await fetchChecked(() => ApiGatewayClient.get(url), DefaultCodeSchema);
  return answer.kind === 'ok' ? (answer.data.code ?? null) : null;
}
