/*
 * Draws the screen that belongs to the store's current view, and a labelled placeholder for a view
 * without an entry in SCREENS. It also exports the list of views that scroll by themselves, for
 * the layout around them.
 */
import { Body } from '@varantis/ui/Body';
import { Heading } from '@varantis/ui/Heading';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { FullCashierScreen } from '../methodList/FullCashierScreen';
import { QuickCashierScreen } from '../methodList/QuickCashierScreen';
import { useAutoSelectMethod } from '../methodList/useAutoSelectMethod';
import type { CashierView } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';

/** One line for each view. */
const SCREENS: Partial<Record<CashierView, ComponentType>> = {
  QUICK_CASHIER: QuickCashierScreen,
  FULL_CASHIER: FullCashierScreen,
};

/** They scroll by themselves. */
export const PROVIDER_VIEWS: readonly CashierView[] = [
  'NUVEI_CASHIER_DEPOSIT',
  'NUVEI_CASHIER_WITHDRAWAL',
  'AEROPAY_WIDGET',
];

const ScreenPlaceholder = ({ label }: { label: string }) => (
  <View testID={`cashier-placeholder-${label}`} className="items-center gap-2xs p-lg">
    <Heading size="lg-bold">{label}</Heading>
    <Body size="sm" color="fg-subtle">
      Coming soon
    </Body>
  </View>
);

/** The screen of the current view. Going elsewhere is a change of the store's view. */
export function CashierRouter() {
  // Called here and not in a screen, so it keeps running when the view changes.
  useAutoSelectMethod();
  const view = useCashierStore(({ ui }) => ui.view);
  // The capital letter matters: JSX takes a lower-case name for a built-in element. SCREENS is
  // partial, so this can be undefined.
  const Screen = SCREENS[view];
  return Screen ? <Screen /> : <ScreenPlaceholder label={view} />;
}
