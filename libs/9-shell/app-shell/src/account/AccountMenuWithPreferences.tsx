/*
 * Wraps account content in the provider that configures its menu: a KYC banner, whether actions
 * are hidden, and extra entries under "preferences". The entries are module constants, and flags
 * read during render decide which are injected. Their views are imported inside the fetchedView
 * callbacks, so those modules aren't static imports here.
 */
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCasinoFlag, useFlag, useUserPrefFlag } from '@varantis/feature-flags';
import { closeAccountModal } from '@varantis/global-header';
import { KycStatusBanner } from '@varantis/identity/statusBanner';
import { AccountMenuProvider, fetchedView, type MenuItemInjection } from '@varantis/my-account/menu';
import { useModalShellInternal } from '@varantis/modal-shell';
import type { ReactNode } from 'react';

const defaultHome: MenuItemInjection = {
  parentId: 'preferences',
  item: {
    id: 'default-home-screen',
    label: 'Default Home Screen',
    component: fetchedView(async () => (await import('@varantis/betslip-data/preferences')).DefaultHomeScreenView),
  },
};

/** The quick-play menu floats over a sportsbook's home page. */
const casinoSettings: MenuItemInjection = {
  parentId: 'preferences',
  item: {
    id: 'casino-settings',
    label: 'Casino Settings',
    component: fetchedView(async () => (await import('@varantis/my-account/settings')).CasinoSettingsView),
  },
};

interface AccountMenuWithPreferencesProps {
  /**
   * False hides the menu's actions. AccountRoute also passes true while the status is still
   * loading.
   */
  isVerified: boolean;
  children: ReactNode;
}

/** The account menu with what is missing for a verified identity, and the entries that need a casino. */
export function AccountMenuWithPreferences({ isVerified, children }: AccountMenuWithPreferencesProps) {
  const hasCasino = useCasinoFlag();
  const hasPreferences = useUserPrefFlag();
  const hasQuickPlay = useFlag('ff_igamingQuickplayV2').value;
  // Both entries need a casino next to a sportsbook, so a build with a casino alone gets neither,
  // whatever the other flags say.
  const hasBoth = hasCasino && !isCasinoOnly;
  const injectItems = [
    ...(hasBoth && hasPreferences ? [defaultHome] : []),
    ...(hasBoth && hasQuickPlay ? [casinoSettings] : []),
  ];
  // May be absent, hence the optional call below; closeAccountModal runs either way.
  const shell = useModalShellInternal();
  const leaveAccount = () => {
    closeAccountModal();
    shell?.close();
  };
  const kycSlot = <KycStatusBanner onNavigate={leaveAccount} />;
  return (
    <AccountMenuProvider config={{ kycSlot, hideActions: !isVerified, injectItems }}>{children}</AccountMenuProvider>
  );
}
