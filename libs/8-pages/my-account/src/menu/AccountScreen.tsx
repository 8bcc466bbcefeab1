/*
 * Sets up the account modal: it waits for a signed-in player, assembles the menu and renders it
 * with header, footer and logout handling. The menu starts from the default tree, gains the items
 * injected through context, loses the entries that don't apply and gets the banner last. The
 * content is a component of its own, so its hooks first run once the guard has let the player in.
 */
import { isWeb, pamDiffusionService, useAuthGuard, useUser } from '@varantis/core-auth';
import { openResponsibleGamingPage } from '@varantis/account-flow/links';
import { isCanadianRegion, showJurisdictionSelector, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { usePasskeysEnabledFlag, useVarantisRewardsFlag } from '@varantis/feature-flags';
import { useModalShellInternal, useModalShellScreen } from '@varantis/modal-shell';
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { AccountRootHeader } from '../balance/AccountRootHeader';
import { AccountFooter } from './AccountFooter';
import { useAccountMenuConfig } from './AccountMenuProvider';
import { injectMenuItems, removeMenuItemById } from './editMenu';
import { injectResponsibleGamingBanner } from './injectResponsibleGamingBanner';
import { createDefaultMenuConfig, type AccountMenuConfig } from './menuTree';
import { pathToArray } from './menuPaths';
import { MyAccountMenu } from './MyAccountMenu';
import { useIsYearEndStatementEnabled } from './useIsYearEndStatementEnabled';

/** What this edition and this player are offered. What isn't offered is taken out, so no link opens it either. */
function useMenu(): AccountMenuConfig {
  const { injectItems = [] } = useAccountMenuConfig();
  const isYearEndOffered = useIsYearEndStatementEnabled();
  const arePasskeysOffered = usePasskeysEnabledFlag();
  const isLoyaltyOffered = useVarantisRewardsFlag();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const menu = createDefaultMenuConfig();
  // Each element is an id to take out, or a falsy value when its condition doesn't hold. With
  // passkeys on, for example, the fourth is false and 'security' stays.
  const unavailable = [
    // Canada doesn't tax them.
    isCanadianRegion(jurisdictionCode) && 'tax-winnings',
    !isYearEndOffered && 'year-end-summary',
    !isLoyaltyOffered && 'varantis-rewards',
    !arePasskeysOffered && 'security',
    !showJurisdictionSelector && 'select-location',
    // A browser has no keystore for a password.
    isWeb() && 'biometric-authentication',
  ];
  // Injecting comes first, so that a removal also takes out an injected item with that id. The
  // other way round, an injection could bring an unavailable entry back.
  const items = unavailable.reduce(
    (left, id) => (id ? removeMenuItemById(left, id) : left),
    injectMenuItems(menu.items, injectItems),
  );
  // Added after the removals, which therefore can't touch it.
  return { ...menu, items: injectResponsibleGamingBanner(items, jurisdictionCode) };
}

function AccountContent() {
  const shell = useModalShellInternal();
  const menu = useMenu();
  const { jurisdictionCode } = useCurrentJurisdiction();
  // The path is also the key below: a new one remounts the menu, which drops its open level, view
  // title and scroll positions and starts at the new entry.
  const { path = '' } = useLocalSearchParams<{ path?: string }>();
  // A notice may lead to an entry while the menu is open already.
  return (
    <MyAccountMenu
      key={path}
      menu={menu}
      initialPath={pathToArray(path)}
      onLogout={shell?.close}
      header={<AccountRootHeader />}
      footer={<AccountFooter regionCode={jurisdictionCode ?? ''} onRGIconPress={openResponsibleGamingPage} />}
    />
  );
}

export function AccountScreen() {
  useModalShellScreen({ size: 'account', title: 'My Account', transparentContent: true });
  const { isAuthenticated, isLoading } = useAuthGuard();
  const playerId = useUser().user?.id;

  // Runs on opening and again when the player id changes. Nothing waits for the result, so the
  // menu shows up without it.
  useEffect(() => {
    // Pushes may have been missed, and here the balance has to be right.
    if (playerId) void pamDiffusionService.syncDiffusionWalletWithHttpWallet(playerId);
  }, [playerId]);

  return isLoading || !isAuthenticated ? null : <AccountContent />;
}
