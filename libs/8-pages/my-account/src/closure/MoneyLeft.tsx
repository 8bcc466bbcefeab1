import { openWithdrawal } from '@varantis/cashier/open';
import { usePlayableCashBalanceInCents } from '@varantis/core-auth';
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';

/** A closed account pays nothing out until it is reopened, which the app doesn't always offer. */
export function MoneyLeft() {
  const cents = usePlayableCashBalanceInCents() ?? 0;
  const canReopen = useAccountClosureV2Flag();
  if (cents <= 0) return null;
  return (
    <Body>
      {`You still have ${formatDollarDisplay(cents)} in your account. `}
      <Link inline color="fg-primary" className="underline" onPress={() => void openWithdrawal()}>
        Withdraw it
      </Link>
      {canReopen ? ' first, or you have to reopen the account for that.' : ' first: a closed account pays nothing out.'}
    </Body>
  );
}
