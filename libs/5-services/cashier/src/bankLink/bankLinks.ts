import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { z } from 'zod';
import type { LinkedAccounts, PaymentOption } from '../api/schemas';
import { getShownList, MethodListSchema, readMethodList } from '../outcomes/methodLists';
import { ONE, PAYMENT_RULES } from '../outcomes/paymentRules';
import { tellLateFailure, tellLateSuccess } from '../outcomes/tellLate';
import { getState, markView } from '../store/cashierState';

const SentLinkSchema = z.object({
  /** The saved methods that the player could use before, by their ids. */
  known: z.array(z.string()),
  list: MethodListSchema,
});

type SentLink = z.infer<typeof SentLinkSchema>;

/** The bank wants the player's consent anew, which a new link gives. */
export const needsConsent = ({ hiddenReasons }: { hiddenReasons: readonly string[] }): boolean =>
  hiddenReasons.some((reason) => reason.toLowerCase() === 'reauthenticate');

function tellLateLink(outcome: Outcome<SentLink, PaymentOption[]>): void {
  if (outcome.state === 'done') tellLateSuccess('Your bank account was linked');
  if (outcome.state === 'failed') tellLateFailure("Your bank account wasn't linked", 'Please link it again.');
}

export const bankLinks = createOutcomes<SentLink, PaymentOption[]>({
  ...PAYMENT_RULES,
  name: 'linked-bank',
  request: SentLinkSchema,
  async readRecord({ known, list }) {
    const options = await readMethodList(list);
    const linked = options.filter(
      (option) => option.paymentMethod === 'Online Banking' && !needsConsent(option) && !known.includes(option.id),
    );
    return linked.length > 0 ? { done: linked } : undefined;
  },
  onLateOutcome: tellLateLink,
});

function describeLink(): SentLink {
  const { paymentMethods, withdrawal, aeropay } = getState();
  const list = getShownList();
  const saved = list === 'withdrawal' ? withdrawal.savedMethods : paymentMethods.saved;
  const usable = [...saved, ...aeropay.bankAccounts].filter((method) => !needsConsent(method));
  return { known: usable.flatMap(({ id }) => id ?? []), list };
}

/**
 * Gives the accounts that the call has linked, also when its answer was lost. Fails when it linked none. Nothing
 * when the player has gone elsewhere since: they are told wherever they are.
 */
export async function linkAccounts(call: () => Promise<LinkedAccounts>): Promise<PaymentOption[] | undefined> {
  const isSameView = markView();
  const sent = describeLink();
  let outcome: Outcome<SentLink, PaymentOption[]>;
  do {
    outcome = await bankLinks.send(ONE, sent, async () => (await call()).accounts);
    // One from before was still open.
  } while (outcome.state !== 'left' && outcome.request !== sent);
  if (outcome.state === 'left') return undefined;
  if (!isSameView()) {
    tellLateLink(outcome);
    return undefined;
  }
  if (outcome.state === 'failed') throw outcome.error;
  return outcome.result;
}
