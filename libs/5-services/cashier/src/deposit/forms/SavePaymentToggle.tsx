/*
 * Shows whether the transaction asks to keep the payment method, and writes the opposite on each
 * toggle; it holds no state of its own.
 */
import { Toggle } from '@varantis/ui/Toggle';
import { updateTransaction } from '../../store/navigation';
import { useCashierStore } from '../../store/useCashierStore';
import { ToggleRow } from './ToggleRow';

/** Whether the method is offered again next time. */
export function SavePaymentToggle({ disabled }: { disabled?: boolean }) {
  // Unset counts as on, so the first toggle writes false.
  const isSaved = useCashierStore(({ transaction }) => transaction.savePayment ?? true);
  return (
    <ToggleRow text="Save For Future Use">
      <Toggle
        controlled
        size="sm"
        selected={isSaved}
        disabled={disabled}
        accessibilityLabel="Save for future use"
        onToggle={() => updateTransaction({ savePayment: !isSaved })}
      />
    </ToggleRow>
  );
}
