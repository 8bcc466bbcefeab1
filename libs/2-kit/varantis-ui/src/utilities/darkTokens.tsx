import { createContext, type ReactNode, use } from 'react';

interface DarkTokens {
  /** The token's colour in the dark theme; none where no provider gives one. */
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

/** A token's colour on a surface that is always dark, or its name, which is resolved where it is drawn. */
export const useDarkColor = (token: string): string => useDarkTokens().resolveColor(token) ?? token;

/** The dark look itself comes from the themed container further up; this only marks the subtree. */
export function ForceDarkTheme({ children }: { children?: ReactNode }): ReactNode {
  return children;
}
