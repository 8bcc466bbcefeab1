import { useQuery } from '@tanstack/react-query';
import { coolOffState$ } from '@varantis/betslip-data/store';
import { cashierApi, getApiContextOrThrow } from '@varantis/cashier/api';
import { getAccountWarningBannerMessage } from '@varantis/cashier/texts';
import { useUser } from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { useDisableDepositAndWithdrawalFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { useValue } from '@varantis/state';

const KEY = ['payment-permissions'];
playerScope.register({ name: 'payment permissions', keys: [KEY] });

const BOTH = { canDeposit: true, canWithdraw: true };

/** Which payments the account offers, and what it says of those that it doesn't. A failed read forbids nothing. */
export function usePayments() {
  const playerId = useUser().user?.id;
  const universe = useApiUniverse();
  const isDisabled = useDisableDepositAndWithdrawalFlag();
  const isCoolOff = useValue(coolOffState$.isActive);
  const { data = BOTH } = useQuery({
    queryKey: [...KEY, universe, playerId],
    queryFn: () => cashierApi.getPermissions(getApiContextOrThrow()),
    enabled: Boolean(playerId && universe) && !isDisabled,
    staleTime: 0,
  });
  const permissions = { ...data, canDeposit: data.canDeposit !== false };
  return {
    warning: getAccountWarningBannerMessage(permissions, isDisabled),
    // A player who takes a break is not asked for money.
    isDepositOffered: !isCoolOff,
    canDeposit: permissions.canDeposit && !isDisabled,
    canWithdraw: permissions.canWithdraw && !isDisabled,
  };
}
