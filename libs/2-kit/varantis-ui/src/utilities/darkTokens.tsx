import { createContext, type ReactNode, use } from 'react';

interface DarkTokens {
  /** The token's colour in the dark theme; a caller that gets none draws with the token's own name. */
  resolveColor: (token: string) => string | undefined;
  darkTheme: string;
}

const DarkTokensContext = createContext<DarkTokens>({
  resolveColor: () => undefined,
  darkTheme: 'vrn-dark',
});

export function useDarkTokens(): DarkTokens {
  return use(DarkTokensContext);
}

/** The dark look itself comes from the themed container further up; this only marks the subtree. */
export function ForceDarkTheme({ children }: { children?: ReactNode }): ReactNode {
  return children;
}
