import { Button, NewButtons } from '@varantis/ui/Button';
import { useCurrency } from '../../money/currency';
import { trackDepositCtaClick } from '../../reports/analytics';
import { useCashierStore } from '../../store/useCashierStore';
import { DepositNotice } from './DepositNotice';
import { PartnerButton, type PartnerBrand } from './PartnerButton';
import { selectMaySubmitDeposit } from './submitDeposit';

interface CashierSubmitButtonProps {
  onSubmit: () => void;
  isLoading: boolean;
  /** What the form asks for is filled in. The amount is checked here. */
  submitEnabled: boolean;
  brand?: PartnerBrand;
}

/** The one action of a deposit form. It names the amount, so that nobody pays what they did not read. */
export function CashierSubmitButton({ onSubmit, isLoading, submitEnabled, brand }: CashierSubmitButtonProps) {
  const maySubmit = useCashierStore(selectMaySubmitDeposit);
  const amount = useCashierStore(({ transaction }) => transaction.amount ?? 0);
  // A renewed session may come with another fee, and a dialog's button may have stood over this one.
  const question = useCashierStore(({ paymentMethods, ui }) => `${paymentMethods.fee} ${ui.modal?.type}`);
  const { format, toDollars } = useCurrency();
  const press = () => {
    trackDepositCtaClick('Deposit');
    onSubmit();
  };
  const action = {
    text: maySubmit ? `Deposit ${format(toDollars(amount))}` : 'Deposit',
    disabled: !maySubmit || !submitEnabled || isLoading,
    onPress: press,
    testID: 'cashier-submit',
  };
  return (
    <>
      <DepositNotice />
      <NewButtons question={question}>
        {brand ? (
          <PartnerButton {...action} brand={brand} isLoading={isLoading} />
        ) : (
          <Button {...action} fluid size="lg" status={isLoading ? 'pending' : null} />
        )}
      </NewButtons>
    </>
  );
}
