/*
 * Tells a player who is about to close their account what money is still in it: one paragraph with
 * a link that opens the withdrawal, and one about money that can't be paid out. Both sums come in
 * cents from the balance of the account header. Each paragraph is left out when its sum is zero,
 * so nothing at all may show.
 */
import { openWithdrawal } from '@varantis/cashier/open';
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { useAccountHeaderBalanceInfo } from '../balance/useAccountHeaderBalanceInfo';

/** A closed account pays nothing out until it is reopened, which the app doesn't always offer. */
export function MoneyLeft() {
  const { playableCents, nonPlayableCents, tiedToPromotionsCents = 0 } = useAccountHeaderBalanceInfo();
  const canReopen = useAccountClosureV2Flag();
  // A missing balance counts as 0, which hides the withdrawal paragraph.
  const cents = playableCents ?? 0;
  // With 500 non-playable and 250 promotional cents, the second paragraph speaks of 750 cents as
  // one sum.
  const boundCents = nonPlayableCents + tiedToPromotionsCents;
  return (
    <>
      {cents > 0 && (
        <Body>
          {`You still have ${formatDollarDisplay(cents)} in your account. `}
          <Link inline color="fg-primary" className="underline" onPress={() => void openWithdrawal()}>
            Withdraw it
          </Link>
          {canReopen
            ? ' first, or you have to reopen the account for that.'
            : ' first: a closed account pays nothing out.'}
        </Body>
      )}
      {boundCents > 0 && (
        <Body>
          {`${formatDollarDisplay(boundCents)} of your money is tied to a casino bonus or to another state. It isn’t paid out while the account is closed.`}
        </Body>
      )}
    </>
  );
}
