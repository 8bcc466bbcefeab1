import { getRuntimeEnv, getSettings } from '@varantis/core-buildtime-config';
import type { CheckoutSession } from '../../api/schemas';
import type { CardFieldPalette } from './safeCharge';

/** Under which the component's own texts are replaced. */
export const CHECKOUT_TRANSLATIONS_LOCALE = 'en-GB';

const CARD_TYPES = ['charge', 'credit', 'debit', 'deferreddebit', 'prepaid'] as const;

/** Why a kind of card is refused; absent for those that may be used. */
interface CardTypeRestrictions {
  credit?: string;
  prepaid?: string;
}

/** As wide as its tests go: in "uat" this provider takes real payments, the other one doesn't. */
export const getCheckoutEnvironment = (): 'production' | 'sandbox' =>
  ['prod', 'internalprod', 'uat'].includes(getRuntimeEnv()) ? 'production' : 'sandbox';

export const getCheckoutPublicKey = (): string => getSettings().checkoutPublicKey;

export const toCheckoutSdkSession = ({ id, secret, token }: CheckoutSession) => ({
  id,
  payment_session_secret: secret,
  payment_session_token: token,
});

/** Empty when every kind may be used. */
export function computeAcceptedCardTypes({ credit, prepaid }: CardTypeRestrictions): string[] {
  const refused = [credit && 'credit', prepaid && 'prepaid'].filter(Boolean);
  return refused.length > 0 ? CARD_TYPES.filter((type) => !refused.includes(type)) : [];
}

export function buildCardTypeTranslations({ credit, prepaid }: CardTypeRestrictions, locale: string) {
  if (!credit && !prepaid) return undefined;
  return { [locale]: { ...(credit && { cardTypeCredit: credit }), ...(prepaid && { cardTypePrepaid: prepaid }) } };
}

const fontFamily = "'Roboto Condensed', -apple-system, BlinkMacSystemFont, 'Segoe UI', Roboto, Arial, sans-serif";

export const buildCheckoutAppearance = ({ fg, border, bg, error, placeholder }: CardFieldPalette) => ({
  colorBorder: border,
  colorFormBorder: border,
  colorBackground: bg,
  colorFormBackground: bg,
  colorPrimary: fg,
  colorSecondary: placeholder,
  colorError: error,
  colorOutline: 'transparent',
  borderRadius: ['6px', '6px'],
  input: { fontFamily, fontSize: '14px' },
  label: { fontFamily, fontSize: '14px', fontWeight: 600 },
  footnote: { fontFamily, fontSize: '12px' },
});
