import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';
import { MethodList } from '../methodList/MethodList';
import { openFirstDeposit } from '../open/openCashier';
import { useCashierStore } from '../store/useCashierStore';
import { useFirstDepositMethods } from './useFirstDepositMethods';

interface FTQDCashierEntryProps {
  /** The way on once the player has paid in. */
  onComplete: () => void;
}

/**
 * Asks a new player for their first deposit on the page that welcomes them. The cashier opens over that page, and
 * whoever closes it without a deposit is back here.
 */
export function FTQDCashierEntry({ onComplete }: FTQDCashierEntryProps) {
  const methods = useFirstDepositMethods();
  const hasDeposited = useCashierStore(({ hasCompletedDeposit }) => hasCompletedDeposit);
  const start = (methodType?: string) => void openFirstDeposit({ methodType, onComplete });
  // Told late, or on a provider's page that they left by a link.
  if (hasDeposited) return null;
  if (methods === 'unknown') {
    return <Button fluid size="lg" text="Make a Deposit" testID="first-deposit-start" onPress={() => start()} />;
  }
  return (
    <View testID="first-deposit" className="w-full gap-xs">
      <MethodList
        testID="first-deposit-methods"
        title="Make Your First Deposit"
        methods={methods ?? []}
        onMethodPress={({ type }) => start(type)}
        isLoading={methods === undefined}
      />
      <Button fluid type="minimal" size="sm" text="More Options" onPress={() => start()} />
    </View>
  );
}
