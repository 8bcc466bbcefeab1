/*
 * Renders the header, an install banner above it and the notices below it. Hooks read the login,
 * the balances, the route and shared stores, and the results become props of `GlobalHeaderStack`
 * or conditions for the notices. `multiStateTransfer$` feeds three of them: the warning button,
 * the avatar's alert and the transfer notices. Parts wrapped in `fetchedOnUse` come through
 * `import()`, so they stay out of this module's own code.
 */
import { isCoolingOff$, openDepositImperative } from '@varantis/cashier/open';
import { useAuthState, usePlayableCashBalanceInCents, useUnavailableCashBalanceInCents } from '@varantis/core-auth';
import { getSettings } from '@varantis/core-buildtime-config';
import { LocationBar } from '@varantis/core-geolocation/store';
import { useFlag } from '@varantis/feature-flags';
import {
  GlobalHeaderStack,
  headerRewards$,
  isAtOrBelow,
  isCasinoOrPromosPath,
  multiStateTransfer$,
  oddsSettingsModalVisible$,
  useActionButtons,
  useGuardedNavigate,
} from '@varantis/global-header';
import { fetchedOnUse } from '@varantis/platform';
import { ROUTES, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import type { ActionButton } from '@varantis/ui/HeaderItem';
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { useTabsRoute } from '../useTabsRoute';
import { HeaderNavigation } from './HeaderNavigation';
import { StalePricesNotice } from './StalePricesNotice';
import { useLeagueLayers } from './useLeagueLayers';

const OddsSettingsModal = fetchedOnUse(async () => (await import('./OddsSettingsModal')).OddsSettingsModal);

const closeOddsSettings = () => oddsSettingsModalVisible$.set(false);

/**
 * Height of the placeholder that stands in for the banner until its code has arrived. Keep it in
 * step with the banner's layout, or the header below will jump.
 */
const INSTALL_BANNER_HEIGHT = 74;
const InstallAndPlayBanner = fetchedOnUse(
  async () => (await import('./InstallAndPlayBanner')).InstallAndPlayBanner,
  <View style={{ height: INSTALL_BANNER_HEIGHT }} />,
);

const TransferNotices = fetchedOnUse(async () => (await import('@varantis/my-account/transfer')).TransferNotices);

const CoolOffInfoBar = fetchedOnUse(async () => (await import('@varantis/my-account/notices')).CoolOffInfoBar);

const hidesHeaderSearch = (path: string) => ['/search', '/promos', '/casino'].some((base) => isAtOrBelow(path, base));

/**
 * Shared by the warning button and the avatar's alert, so that the two agree.
 */
const useIsBalanceMoving = () => useValue(() => multiStateTransfer$.balanceStatus.get() === 'multistate_warning');

/** A phone's header has no room for the search: there the pages carry a search bar. */
function useSbkActionButtons(isAuthenticated: boolean, hasSports: boolean): ActionButton[] | undefined {
  const { guardedPush } = useGuardedNavigate();
  const { path } = useTabsRoute();
  const isDesktop = useIsDesktopWeb();
  const { value: hasSearch } = useFlag('ff_algoliaSearch');
  const isBalanceMoving = useIsBalanceMoving();
  const button = (id: string, icon: string, accessibilityLabel: string, href: string): ActionButton => ({
    id,
    icon,
    accessibilityLabel,
    onPress: () => guardedPush(href),
  });
  const settings = useActionButtons(isAuthenticated);
  const buttons: ActionButton[] = [];
  // Search needs all four: sports, a desktop, the flag, and a page outside search, promos and
  // casino. The order of the pushes is the order of the buttons: search, warning, then those of
  // `useActionButtons`.
  if (hasSports && isDesktop && hasSearch && !hidesHeaderSearch(path))
    buttons.push(button('search', 'icon_ui_magnifier', 'Search', ROUTES.SEARCH.path()));
  if (isAuthenticated && isBalanceMoving)
    buttons.push(button('multi-state-warning', 'icon_ui_warning', 'Your balance is being updated', '/account'));
  buttons.push(...settings);
  return buttons.length > 0 ? buttons : undefined;
}

/**
 * Both amounts are in cents and are added before the division: 1050 in cash and 250 in bonus give
 * 13. Until the cash is a number the result is undefined, so the bonus is never shown as if it
 * were the whole balance.
 */
function useHeaderBalanceInDollars(): number | undefined {
  const cashCents = usePlayableCashBalanceInCents();
  const casinoBonusCents = useValue(headerRewards$.casinoBonusCents);
  return typeof cashCents === 'number' ? (cashCents + casinoBonusCents) / 100 : undefined;
}

interface GlobalHeaderProps {
  /** Without them there is nothing to search for, and no price that could stand still. */
  hasSports?: boolean;
  /**
   * Only undefined brings in the default `HeaderNavigation`; null is passed on as it is.
   */
  desktopNavigation?: ReactNode;
}

/** The app's header, with the notices that stand under it. */
export function GlobalHeader({ hasSports = true, desktopNavigation = <HeaderNavigation /> }: GlobalHeaderProps) {
  const { isAuthenticated } = useAuthState();
  // An unknown amount counts as zero, so it raises no alert on the avatar.
  const hasUnavailableCash = (useUnavailableCashBalanceInCents() ?? 0) > 0;
  const isBalanceMoving = useIsBalanceMoving();
  const { path } = useTabsRoute();
  // On casino and promos paths `StalePricesNotice` is unmounted, which also drops its timer: back
  // among the prices, its wait starts anew.
  const hasPrices = hasSports && !isCasinoOrPromosPath(path);
  const isOddsSettingsOpen = useValue(oddsSettingsModalVisible$);
  // Either flag keeps `TransferNotices` mounted, so it stays while the modal is open even after
  // the banner's flag is cleared.
  const hasTransferNotice = useValue(
    () => multiStateTransfer$.bannerVisible.get() || multiStateTransfer$.modalOpen.get(),
  );
  // Some hooks are called right inside the props of `GlobalHeaderStack`. It must be rendered on
  // every pass, with no early return above it and no condition around it, or the order of the
  // hooks would change.
  return (
    <>
      {Platform.OS === 'web' && getSettings().installBannerEnabled && <InstallAndPlayBanner />}
      <GlobalHeaderStack
        balanceInDollars={useHeaderBalanceInDollars()}
        rewardCredits={useValue(headerRewards$.credits)}
        layers={useLeagueLayers()}
        onDepositButtonPress={() => void openDepositImperative('HEADER')}
        depositButtonDisabled={useValue(isCoolingOff$)}
        avatarStatus={isAuthenticated && (hasUnavailableCash || isBalanceMoving) ? 'alert' : undefined}
        actionButtons={useSbkActionButtons(isAuthenticated, hasSports)}
        desktopNavigation={desktopNavigation}
      />
      <LocationBar />
      {isAuthenticated && <CoolOffInfoBar />}
      {hasTransferNotice && <TransferNotices />}
      {hasPrices && <StalePricesNotice />}
      {hasSports && isOddsSettingsOpen && <OddsSettingsModal onClose={closeOddsSettings} />}
    </>
  );
}
