import { linkOpenedTopic, messageBus } from '@varantis/core-data-stream';
import { useUpdateHold } from '@varantis/core-updates';
import { Layer } from '@varantis/ui/Layer';
import { useEffect, useRef } from 'react';
import { leaveCashier } from '../deposit/leaveCashier';
import { CashierModalContainer } from '../modals/CashierModalContainer';
import { FullViewLoader } from '../parts/FullViewLoader';
import { forgetVisit, getState } from '../store/cashierState';
import { selectIsDepositSessionRefreshing } from '../store/selectors';
import { useCashierStore } from '../store/useCashierStore';
import { useSubscribeCashierToAppState } from './appState';
import { CashierErrorBoundary } from './CashierErrorBoundary';
import { CASHIER_HEADERS } from './cashierHeaders';
import { CashierRouter, PROVIDER_VIEWS } from './CashierRouter';
import { CashierSheetWrapper } from './CashierSheetWrapper';
import { makeWayForLink } from './makeWayForLink';
import { useCashierAnalyticsSession } from './useCashierAnalyticsSession';

/** Above every screen, while a deposit is being prepared. */
function CashierPreloadOverlay() {
  const isPreloading = useCashierStore(({ ui }) => ui.isPreloading);
  if (!isPreloading) return null;
  return (
    <Layer active zIndex="top">
      <FullViewLoader testID="cashier-preload-overlay" />
    </Layer>
  );
}

const CashierSessionRefreshIndicator = () =>
  useCashierStore(selectIsDepositSessionRefreshing) ? <FullViewLoader /> : null;

/** The sheet tells of a closing twice: when the player asks for it, and when it has slid away. */
function followSheet(isOpen: boolean): void {
  if (isOpen) return;
  if (getState().ui.isOpen) leaveCashier();
  else forgetVisit();
}

/** The cashier with its modals and loader, which show while the sheet is closed too. Mounted once, at the root. */
export function CashierDrawer() {
  const isOpen = useCashierStore(({ ui }) => ui.isOpen);
  const entryPoint = useCashierStore(({ ui }) => ui.entryPoint);
  const view = useCashierStore(({ ui }) => ui.view);
  const Header = CASHIER_HEADERS[view];
  const boundary = useRef<CashierErrorBoundary>(null);
  useSubscribeCashierToAppState();
  // An update restarts the app, which would forget a payment's page and what was filled in.
  useUpdateHold(isOpen, 'cashier-open');
  useEffect(() => messageBus.on(linkOpenedTopic, makeWayForLink), []);
  useCashierAnalyticsSession(isOpen, entryPoint);

  return (
    <>
      <CashierSheetWrapper
        open={isOpen}
        onOpenChange={followSheet}
        onClose={leaveCashier}
        showClose
        header={Header ? <Header /> : null}
        scrollable={!PROVIDER_VIEWS.includes(view)}
        accessibilityLabel={entryPoint === 'WITHDRAWAL' ? 'Withdrawal' : 'Deposit'}
        testID="cashier-drawer"
      >
        <CashierErrorBoundary ref={boundary}>
          <CashierRouter />
        </CashierErrorBoundary>
        <CashierSessionRefreshIndicator />
      </CashierSheetWrapper>
      <CashierModalContainer onResetErrorBoundary={() => boundary.current?.reset()} />
      <CashierPreloadOverlay />
    </>
  );
}
