import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { showToast } from '@varantis/ui/Toast';
import { z } from 'zod';
import { MethodListSchema, readMethodList } from '../outcomes/methodLists';
import { PAYMENT_RULES } from '../outcomes/paymentRules';
import { readMoneyAgain, tellLateFailure } from '../outcomes/tellLate';
import { getState } from '../store/cashierState';
import { closeModal } from '../store/navigation';

/** The saved method, and the list that it stands in. */
const SentRemovalSchema = z.object({
  id: z.string().min(1),
  name: z.string(),
  list: MethodListSchema,
});

export type SentRemoval = z.infer<typeof SentRemovalSchema>;

/** Whether the player still looks at the question whose answer this is. */
export function isAskedAbout(id: string): boolean {
  const { modal } = getState().ui;
  return modal?.type === 'DELETE_SAVED_PAYMENT' && modal.data.methodId === id;
}

/** For a player who has closed the question since. */
export function tellLateRemoval(outcome: Outcome<SentRemoval, true>): void {
  const { id, name } = outcome.request;
  if (outcome.state === 'done') {
    // After a restart they may have come as far as the same question again.
    if (isAskedAbout(id)) closeModal();
    showToast(`${name} was removed`);
    void readMoneyAgain();
  }
  if (outcome.state === 'failed') tellLateFailure(`${name} wasn't removed`, 'It is still saved with your account.');
}

/** By the method's id. */
export const removals = createOutcomes<SentRemoval, true>({
  ...PAYMENT_RULES,
  name: 'removed-method',
  request: SentRemovalSchema,
  async readRecord({ id, list }) {
    const options = await readMethodList(list);
    return options.some((option) => option.id === id) ? undefined : { done: true };
  },
  onLateOutcome: tellLateRemoval,
});
