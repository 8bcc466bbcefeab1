import { useValue, type Observable } from '@varantis/state';
import { useCurrency } from '../money/currency';
import { StatusBanner } from '../parts/StatusBanner';

interface OpenPayment {
  state: 'sending' | 'findingOut' | 'overdue';
  request: { cents: number };
}

interface Followed {
  open$: Observable<Record<string, OpenPayment>>;
}

/** What has no outcome yet under a key; undefined when nothing is open. */
export const useOpenRequest = (outcomes: Followed, key: string): OpenPayment | undefined =>
  useValue(() => outcomes.open$[key]?.get());

interface OpenRequestNoticeProps {
  outcomes: Followed;
  requestKey: string;
  /** "your deposit of $25.00 went through" */
  what: (amount: string) => string;
  /** Where the player can look, while the app can't. */
  whereToLook: string;
}

interface FindingOutNoticeProps {
  /** "your deposit of $25.00 went through" */
  subject: string;
  whereToLook: string;
  /** Not even the record can be read. */
  isOverdue: boolean;
}

/** Beside a control that is locked because nobody knows yet what became of the last request. */
export const FindingOutNotice = ({ subject, whereToLook, isOverdue }: FindingOutNoticeProps) => (
  <StatusBanner
    type={isOverdue ? 'warning' : 'info'}
    testID="open-request"
    message={
      isOverdue
        ? `We can't see whether ${subject}. ${whereToLook} We keep checking, and you can go on once we know.`
        : `We're still finding out whether ${subject}. You don't need to do anything. If you close the cashier, we'll tell you as soon as we know.`
    }
  />
);

/** The same for a payment, which has an amount. */
export function OpenRequestNotice({ outcomes, requestKey, what, whereToLook }: OpenRequestNoticeProps) {
  const open = useOpenRequest(outcomes, requestKey);
  const { format, toDollars } = useCurrency();
  if (!open || open.state === 'sending') return null;
  return (
    <FindingOutNotice
      subject={what(format(toDollars(open.request.cents)))}
      whereToLook={whereToLook}
      isOverdue={open.state === 'overdue'}
    />
  );
}
