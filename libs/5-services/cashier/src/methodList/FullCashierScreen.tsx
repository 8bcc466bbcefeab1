/*
 * Shows the complete choice of deposit methods in two lists, saved ones first and the rest below.
 * Both lists share one press handler from useDepositMethodsView, but only the saved one gets a
 * delete handler, which opens a confirmation modal. Titles depend on whether anything is saved.
 */
import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';
import type { CashierMethod } from '../methods/types';
import { close, openModal } from '../store/navigation';
import { useCashierStore } from '../store/useCashierStore';
import { MethodList } from './MethodList';
import { MethodViewCallouts } from './MethodViewCallouts';
import { useDepositMethodsView } from './useDepositMethodsView';

/**
 * Only opens the modal with what it needs to name the method; nothing is removed here. A method
 * without an id passes ''.
 */
export const askToDelete = ({ id = '', displayName, type }: CashierMethod): void =>
  openModal({ type: 'DELETE_SAVED_PAYMENT', data: { methodId: id, displayName, methodType: type } });

/** Every method, and the place to remove saved ones. */
export function FullCashierScreen() {
  const { available, savedMethods, isLoading, onMethodPress } = useDepositMethodsView();
  // Decides on the "Less Options" button, which closes the cashier and does not navigate to the
  // quick screen.
  const isFirstDeposit = useCashierStore(({ ui }) => ui.entryPoint === 'FTQD');
  // Also gates the saved list's skeleton: while loading with nothing saved yet, only the lower
  // list shows placeholders, eight of them.
  const hasSaved = savedMethods.length > 0;
  return (
    <View testID="full-cashier-screen" className="w-full gap-md px-md pb-lg">
      <MethodViewCallouts />
      <MethodList
        testID="full-cashier-saved-methods"
        title={hasSaved ? 'Saved and Previously Used' : undefined}
        methods={savedMethods}
        onMethodPress={onMethodPress}
        onDeletePress={askToDelete}
        isLoading={isLoading && hasSaved}
      />
      <MethodList
        testID="full-cashier-available-methods"
        title={hasSaved ? 'Other Options' : 'Available Options'}
        methods={available}
        onMethodPress={onMethodPress}
        isLoading={isLoading}
        skeletonCount={8}
      />
      {isFirstDeposit ? (
        <Button fluid type="minimal" size="sm" text="Less Options" accessibilityLabel="Less Options" onPress={close} />
      ) : null}
    </View>
  );
}
