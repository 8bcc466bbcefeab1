import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';
import { METHOD_CARD_CLASS, METHOD_DIVIDER_CLASS } from '../methodList/methodCard';
import { MethodListItem } from '../methodList/MethodListItem';
import { MethodListSkeleton } from '../methodList/MethodListSkeleton';
import { openFirstDeposit } from '../open/openCashier';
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
  const start = (methodType?: string) => void openFirstDeposit({ methodType, onComplete });
  if (methods === 'unknown') {
    return <Button fluid size="lg" text="Make a Deposit" testID="first-deposit-start" onPress={() => start()} />;
  }
  return (
    <View testID="first-deposit" className="w-full gap-xs">
      <Heading size="sm-bold" role="heading" aria-level={2}>
        Make Your First Deposit
      </Heading>
      {methods ? (
        <View className={METHOD_CARD_CLASS}>
          {methods.map((method, row) => (
            <View key={method.type}>
              {row > 0 ? <View className={METHOD_DIVIDER_CLASS} /> : null}
              <MethodListItem
                method={method}
                restriction={method.restriction}
                loading={false}
                onPress={() => start(method.type)}
              />
            </View>
          ))}
        </View>
      ) : (
        <MethodListSkeleton noTitle />
      )}
      <Button fluid type="minimal" size="sm" text="More Options" onPress={() => start()} />
    </View>
  );
}
