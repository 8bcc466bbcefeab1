/*
 * Takes a deposit with a new card by joining a provider's page, a postal code field and the shared
 * submit flow. Messages from the page pass through `readMessage`, which updates load state, height
 * and field state, and turns a token or an error into the answer that `tokenize()` waits for. On
 * submit, `pay` asks the page for a token and sends that with the postal code, never the card
 * number. The button opens only once the page is ready, its fields and the postal code are
 * complete, and the card type isn't refused.
 */
import { isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { withTimeout } from '@varantis/platform';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useThemeVar } from '@varantis/ui/theme';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { z } from 'zod';
import { openModal } from '../../store/navigation';
import { useCashierStore } from '../../store/useCashierStore';
import { FieldError } from '../forms/FieldError';
import { ProviderPage, type ProviderPageHandle } from '../forms/ProviderPage';
import { SavePaymentToggle } from '../forms/SavePaymentToggle';
import { useProviderPageLoad } from '../forms/useProviderPageLoad';
import { CashierSubmitButton } from '../submit/CashierSubmitButton';
import { TransactionSummary } from '../submit/TransactionSummary';
import { useSubmitDeposit } from '../submit/useSubmitDeposit';
import { buildCardFieldsHtml, CardFieldsMessageSchema } from './cardFieldsPage';
import { getCardRestrictionMessage } from './cardRestriction';
import { SafeChargeConfig, useSafeChargeColorPalette } from './safeCharge';
import { ZipInput } from './ZipInput';

type CardFieldsMessage = z.infer<typeof CardFieldsMessageSchema>;
type FieldsState = Omit<Extract<CardFieldsMessage, { type: 'fields' }>, 'type'>;

/** Of the usual fields, so that nothing below them jumps when they appear. */
const USUAL_HEIGHT = 284;
/** They leave room for the ring of the focused field. */
const RING = 2;
/**
 * How long the page may take to answer a token request. Without a limit, a page that never posts
 * back would leave the request pending.
 */
const TOKEN_TIMEOUT_MS = 30_000;

const NOT_LOADED = {
  title: "We couldn't load the card form",
  message: 'Nothing was charged. Please check your connection and try again.',
};
const NO_TOKEN = "We couldn't read your card, and nothing was charged. Please check its details and try again.";

const { ERROR_DEBOUNCE_MS, ERROR_MESSAGES } = SafeChargeConfig;

/** A mistake is told once the player has stopped typing; a mended one goes at once. */
function useFieldMessage(errors: readonly string[]): string | undefined {
  // Only the first error is told, however many fields are wrong.
  const first = errors[0];
  const [told, setTold] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setTold(first), ERROR_DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [first]);
  // Comparing with `first` hides an outdated message during the delay. If 'ccNumber' is showing
  // and the first error becomes 'ccCvc', the text vanishes at once and the new one follows 1500 ms
  // later. A code without an entry in the table gives undefined, so no message shows.
  return told && told === first ? (ERROR_MESSAGES as Record<string, string>)[told] : undefined;
}

/** A new card. Its details stay in the provider's frame, which gives a token for them. */
export function CardDepositForm() {
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const checkoutSession = useCashierStore(({ paymentMethods }) => paymentMethods.checkoutSession);
  const jurisdictionCode = useCurrentJurisdiction().jurisdictionCode ?? '';
  const palette = useSafeChargeColorPalette();
  // A frame can't be relied on to let the sheet show through.
  const background = useThemeVar('--color-bg-default') ?? palette.bg;
  const { submit, isLoading } = useSubmitDeposit();
  const load = useProviderPageLoad(NOT_LOADED);
  const page = useRef<ProviderPageHandle<string>>(null);
  // Zero means that no height has been reported yet, and `USUAL_HEIGHT` stands in for it.
  const [height, setHeight] = useState(0);
  const [fields, setFields] = useState<FieldsState>({ isComplete: false, errors: [] });
  // The first blur sets `isTouched` and nothing clears it, so a half-typed code isn't called wrong
  // while it is first being entered.
  const [zip, setZip] = useState({ value: '', isComplete: false, isTouched: false });

  // Built once: another page would empty the fields that the player is filling in.
  const [html] = useState(() =>
    buildCardFieldsHtml({ method, checkoutSession, jurisdictionCode, palette }, background),
  );
  const fieldMessage = useFieldMessage(fields.errors);
  // Takes precedence over `fieldMessage` in the one error line below the fields, and keeps the
  // button shut even when the fields are complete.
  const refusal = getCardRestrictionMessage(fields.cardType, jurisdictionCode, method?.restricted ?? []);

  // Runs for every message of the page. One that doesn't fit the schema parses to undefined and
  // changes nothing. Only 'success' and 'error' return an answer, which settles a waiting
  // `tokenize()`; the others just update state.
  const readMessage = (data: unknown) => {
    const message = CardFieldsMessageSchema.safeParse(data).data;
    if (message?.type === 'ready') {
      load.onReady();
      // The phone may have loaded the page again, with nothing in its fields.
      setFields({ isComplete: false, errors: [] });
    }
    if (message?.type === 'height') setHeight(message.height);
    if (message?.type === 'fields') setFields(message);
    // Unless it was asked for the card, an error is the page's own, also when the phone has loaded it again.
    if (message?.type === 'error' && !(load.isReady && isLoading)) load.onFailed();
    if (message?.type === 'success') return { token: message.token };
    return message?.type === 'error' ? { failure: message.error } : undefined;
  };

  const pay = async () => {
    // Passed to `submit` as a function, so the token is requested when `submit` calls it and not
    // before.
    const formData = async () => {
      // A missing page handle becomes a rejected promise, so it fails along the same path as a
      // page that refuses.
      const asked = page.current?.tokenize() ?? Promise.reject(new Error('The card fields are not ready'));
      const ccTempToken = await withTimeout(asked, TOKEN_TIMEOUT_MS, () => new Error('The card fields are silent'));
      return { type: 'card' as const, ccTempToken, billingZip: zip.value };
    };
    try {
      await submit({ formData });
    } catch {
      openModal({ type: 'CASHIER_ERROR', data: { code: '-1', message: NO_TOKEN, origin: 'deposit' } });
    }
  };

  // A changed `load.key` makes React mount a fresh page, from the same `html`.
  return (
    <View className="w-full gap-md">
      <View style={{ height: height || USUAL_HEIGHT, marginHorizontal: -RING }}>
        <ProviderPage
          key={load.key}
          ref={page}
          html={html}
          title="Card details"
          readMessage={readMessage}
          style={{ flex: 1 }}
          testID="card-fields"
        />
        {load.isReady ? null : (
          <View aria-hidden className="absolute inset-0 gap-sm bg-bg-default" pointerEvents="none">
            <Skeleton width="100%" height={68} />
            <Skeleton width="100%" height={68} />
            <Skeleton width="100%" height={68} />
          </View>
        )}
      </View>
      <FieldError message={refusal ?? fieldMessage} testID="card-fields-error" />
      <ZipInput
        value={zip.value}
        isCanadian={isCanadianRegion(jurisdictionCode)}
        error={zip.isTouched && !zip.isComplete ? 'Enter the code of your billing address' : undefined}
        onChange={(value, isComplete) => setZip((current) => ({ ...current, value, isComplete }))}
        onBlur={() => setZip((current) => ({ ...current, isTouched: true }))}
        testID="card-zip-input"
      />
      <SavePaymentToggle />
      <TransactionSummary testID="deposit-transaction-summary" />
      <CashierSubmitButton
        isLoading={isLoading}
        submitEnabled={load.isReady && fields.isComplete && !refusal && zip.isComplete && !isLoading}
        onSubmit={() => void pay()}
      />
    </View>
  );
}
