/*
 * Builds the HTML page that hosts a card provider's fields and defines the messages it may send
 * back. `providerOf` picks the script and its options, and `buildCardFieldsHtml` writes both into
 * the page. Once the script has loaded, the page creates and mounts the fields, then posts their
 * readiness, state and height as JSON. The app calls the page's `tokenize()`, whose result also
 * comes back as a message, 'success' or 'error', and not as a return value.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { scriptLiteral } from '@varantis/platform';
import { z } from 'zod';
import type { CheckoutSession } from '../../api/schemas';
import type { CashierMethod } from '../../methods/types';
import { getCardRestrictionMessage } from './cardRestriction';
import {
  buildCardTypeTranslations,
  buildCheckoutAppearance,
  CHECKOUT_TRANSLATIONS_LOCALE,
  computeAcceptedCardTypes,
  getCheckoutEnvironment,
  getCheckoutPublicKey,
  toCheckoutSdkSession,
} from './checkout';
import { getFieldStyle, getSafeChargeEnv, SafeChargeConfig, type CardFieldPalette } from './safeCharge';

/**
 * An unknown or malformed type becomes null instead of failing the whole message, so the
 * completeness and errors sent with it still arrive.
 */
const CardTypeSchema = z.enum(['CREDIT_CARD', 'GIFT_CARD', 'PREPAID_CARD']).nullish().catch(null);

/** What the page around the card fields tells the app: never what stands in them. */
export const CardFieldsMessageSchema = z.discriminatedUnion('type', [
  z.object({ type: z.literal('ready') }),
  z.object({ type: z.literal('height'), height: z.number().min(0).max(1000) }),
  z.object({
    type: z.literal('fields'),
    isComplete: z.boolean(),
    /** Those that the player has left with something wrong in them. */
    errors: z.array(z.string()),
    cardType: CardTypeSchema,
  }),
  z.object({ type: z.literal('success'), token: z.string().min(1), cardType: CardTypeSchema }),
  z.object({ type: z.literal('error'), error: z.string() }),
]);

interface CardFieldsSetup {
  method: CashierMethod | null;
  checkoutSession: CheckoutSession | null;
  jurisdictionCode: string;
  palette: CardFieldPalette;
}

/** The script to load, and what it is given. Checkout's fields need a payment session of theirs. */
function providerOf({ method, checkoutSession, jurisdictionCode, palette }: CardFieldsSetup) {
  // SafeCharge is also the fallback for a Checkout method that has no session, and for no method
  // at all.
  if (method?.provider !== 'checkout' || !checkoutSession) {
    const src = getSettings().cardFieldsOrigin + SafeChargeConfig.SAFECHARGE_SRC;
    return { src, options: { env: getSafeChargeEnv(), style: getFieldStyle(palette), colors: palette } };
  }
  // The refusal is worked out before a card is typed, because Checkout's component is given the
  // texts up front. Null becomes undefined, which is how the restrictions mark a kind that may be
  // used.
  const refusalOf = (type: 'CREDIT_CARD' | 'PREPAID_CARD') =>
    getCardRestrictionMessage(type, jurisdictionCode, method.restricted ?? []) ?? undefined;
  const restrictions = { credit: refusalOf('CREDIT_CARD'), prepaid: refusalOf('PREPAID_CARD') };
  // With only credit refused, this is charge, debit, deferreddebit and prepaid. With nothing
  // refused it is empty, and the option is left out below.
  const acceptedCardTypes = computeAcceptedCardTypes(restrictions);
  const options = {
    environment: getCheckoutEnvironment(),
    publicKey: getCheckoutPublicKey(),
    session: toCheckoutSdkSession(checkoutSession),
    appearance: buildCheckoutAppearance(palette),
    // An empty list would accept none.
    ...(acceptedCardTypes.length > 0 && { acceptedCardTypes }),
    locale: CHECKOUT_TRANSLATIONS_LOCALE,
    translations: buildCardTypeTranslations(restrictions, CHECKOUT_TRANSLATIONS_LOCALE),
  };
  return { src: getSettings().checkoutScriptUrl, options };
}

/** The page whose frame of the card provider takes the card's details. */
export function buildCardFieldsHtml(setup: CardFieldsSetup, background: string): string {
  const { src, options } = providerOf(setup);
  // The order in the script matters: handlers are attached before `mount`, so that no early
  // 'ready' or 'change' is missed, and `script.onload` is set before the script is added.
  // `tokenize` has to be on `window`, since the app calls it by name. `fail` without an error
  // posts the general text, as when `tokenize()` runs before the fields exist.
  return `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 0; background: ${background} }</style></head><body><div id="fields"></div><script>
(function () {
  function post(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  function fail(error) { post({ type: 'error', error: (error && error.message) || 'The card fields could not be loaded' }); }
  var holder = document.getElementById('fields');
  var fields;
  var script = document.createElement('script');
  script.src = ${scriptLiteral(src)};
  script.onerror = fail;
  script.onload = function () {
    try {
      fields = window.createCardFields(${scriptLiteral(options)});
      fields.on('ready', function () { post({ type: 'ready' }); });
      fields.on('change', function (state) {
        post({ type: 'fields', isComplete: state.isComplete, errors: state.errors, cardType: state.cardType });
      });
      fields.mount(holder);
    } catch (error) { fail(error); }
  };
  window.tokenize = function () {
    if (!fields) return fail();
    fields.tokenise().then(function (result) {
      post({ type: 'success', token: result.token, cardType: result.cardType });
    }, fail);
  };
  new ResizeObserver(function () { post({ type: 'height', height: holder.offsetHeight }); }).observe(holder);
  document.head.appendChild(script);
})();
</script></body></html>`;
}
