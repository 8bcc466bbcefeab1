import { createContext, use, type ReactNode } from 'react';

export interface MyAccountShellOverrides {
  /** Decides what a logged-in player's choice of another state does, in place of a plain change. */
  onSelectLocationJurisdiction?: (code: string) => void;
}

const ShellOverridesContext = createContext<MyAccountShellOverrides>({});

export const MyAccountShellOverridesProvider = ({
  children,
  onSelectLocationJurisdiction,
}: MyAccountShellOverrides & { children: ReactNode }) => (
  <ShellOverridesContext value={{ onSelectLocationJurisdiction }}>{children}</ShellOverridesContext>
);

export const useMyAccountShellOverrides = (): MyAccountShellOverrides => use(ShellOverridesContext);
