/*
 * Shows a short list of deposit methods and a button that leads to the full screen. Saved methods
 * take the place of the available ones when there are any, and the store may set how many are
 * shown.
 */
import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';
import { navigate } from '../store/navigation';
import { useCashierStore } from '../store/useCashierStore';
import { MethodList } from './MethodList';
import { MethodViewCallouts } from './MethodViewCallouts';
import { useDepositMethodsView } from './useDepositMethodsView';

/**
 * Used when the store gives no number.
 */
const FEW = 3;

/** The methods that the player most likely wants. */
export function QuickCashierScreen() {
  const { available, savedMethods, isLoading, onMethodPress } = useDepositMethodsView();
  // Only null or undefined falls back to 3; a count of 0 stays 0, so the list is empty and draws
  // nothing.
  const count = useCashierStore(({ paymentMethods }) => paymentMethods.nbQuickMethods) ?? FEW;
  // The two sources are never mixed: with one saved method and a count of 3, a single row appears.
  const hasSaved = savedMethods.length > 0;
  return (
    <View testID="quick-cashier-screen" className="w-full gap-md px-md pb-lg">
      <MethodViewCallouts />
      <MethodList
        testID="quick-cashier-method-list"
        title={hasSaved ? 'Saved and Previously Used' : 'Available Options'}
        methods={(hasSaved ? savedMethods : available).slice(0, count)}
        onMethodPress={onMethodPress}
        isLoading={isLoading}
      />
      {isLoading ? null : (
        <Button
          fluid
          type="minimal"
          size="sm"
          text="View All Options"
          accessibilityLabel="View all deposit options"
          testID="quick-cashier-more-options"
          onPress={() => navigate('FULL_CASHIER')}
        />
      )}
    </View>
  );
}
