import { createContext, use, type ReactNode } from 'react';
import type { MenuItemInjection } from './editMenu';

interface AccountMenuProviderConfig {
  /** What the menu says about the player's identity. */
  kycSlot?: ReactNode;
  /** Of a player who isn't verified yet. */
  hideActions?: boolean;
  injectItems?: readonly MenuItemInjection[];
}

const AccountMenuContext = createContext<AccountMenuProviderConfig>({});

export const AccountMenuProvider = ({
  config,
  children,
}: {
  config: AccountMenuProviderConfig;
  children: ReactNode;
}) => <AccountMenuContext value={config}>{children}</AccountMenuContext>;

export const useAccountMenuConfig = (): AccountMenuProviderConfig => use(AccountMenuContext);
