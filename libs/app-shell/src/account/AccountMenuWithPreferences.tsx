/*
 * Wraps its children in the account menu's provider and uses feature flags to decide which extra
 * entries join the preferences section. The entries are constants outside the component, and each
 * view's code is imported only when its loader runs. The same config carries the identity banner
 * and hides the menu's actions while the player is not verified.
 */
import { useFlag, useUserPrefFlag } from '@varantis/feature-flags';
import { closeAccountModal } from '@varantis/global-header';
import { AccountMenuProvider, fetchedView, type MenuItemInjection } from '@varantis/my-account/menu';
import { KycStatusBanner } from '@varantis/registration/statusBanner';
import type { ReactNode } from 'react';

const defaultHome: MenuItemInjection = {
  parentId: 'preferences',
  item: {
    id: 'default-home-screen',
    label: 'Default Home Screen',
    component: fetchedView(async () => (await import('@varantis/betslip-data/preferences')).DefaultHomeScreenView),
  },
};

const casinoSettings: MenuItemInjection = {
  parentId: 'preferences',
  item: {
    id: 'casino-settings',
    label: 'Casino Settings',
    component: fetchedView(async () => (await import('@varantis/my-account/settings')).CasinoSettingsView),
  },
};

interface AccountMenuWithPreferencesProps {
  isVerified: boolean;
  children: ReactNode;
}

/** The account menu with the entries that only a player with a casino has. */
export function AccountMenuWithPreferences({ isVerified, children }: AccountMenuWithPreferencesProps) {
  const hasCasino = useFlag('ff_casino').value;
  const hasPreferences = useUserPrefFlag();
  const hasQuickPlay = useFlag('ff_igamingQuickplayV2').value;
  // Both entries need the casino flag, and each needs one more of its own. With casino and quick
  // play on but preferences off, the list holds casinoSettings alone; with casino off it is empty.
  const injectItems = [
    ...(hasCasino && hasPreferences ? [defaultHome] : []),
    ...(hasCasino && hasQuickPlay ? [casinoSettings] : []),
  ];
  const kycSlot = <KycStatusBanner onNavigate={closeAccountModal} />;
  return (
    <AccountMenuProvider config={{ hideActions: !isVerified, injectItems, kycSlot }}>{children}</AccountMenuProvider>
  );
}
