/*
 * Tells the pages inside it whether a jurisdiction is missing, and hands them one function that
 * opens a shared login prompt. The provider alone holds the prompt's visibility, and pages reach
 * it through useNationalMode.
 */
import { useIsNationalMode } from '@varantis/core-jurisdiction';
import { Overlay } from '@varantis/ui/Overlay';
import { router } from 'expo-router';
import { createContext, useContext, useMemo, useState, type ReactNode } from 'react';

interface NationalMode {
  /** No jurisdiction is selected: pages can be browsed, but nothing can be bet on. */
  isNational: boolean;
  /** Invites the player to log in or sign up, which is how they come by a jurisdiction. */
  openStateSelector: () => void;
}

/**
 * Without a provider above, a page reads as not national and opening the prompt does nothing.
 */
const NationalModeContext = createContext<NationalMode>({ isNational: false, openStateSelector: () => {} });

export const useNationalMode = (): NationalMode => useContext(NationalModeContext);

function LoginPrompt({ open, onClose }: { open: boolean; onClose: () => void }) {
  // Returns the press handler for a path. It closes the prompt itself, since navigating doesn't
  // reset the provider's visible state.
  const goTo = (path: string) => () => {
    onClose();
    router.navigate(path);
  };
  return (
    <Overlay
      open={open}
      onOpenChange={onClose}
      size="sm"
      dataQa="national-mode-prompt"
      accessibilityLabel="Log in or sign up dialog"
      content={{
        title: 'Log In or Sign Up',
        body: 'Log in or create an account to place bets, deposit, and access all features.',
        primaryCta: 'Log In',
        primaryButton: { type: 'secondary', accessibilityLabel: 'Log in to your account', onPress: goTo('/login') },
        secondaryCta: 'Sign Up',
        secondaryButton: {
          type: 'primary',
          accessibilityLabel: 'Create a new account',
          onPress: goTo('/registration?entry=landingPage'),
        },
      }}
    />
  );
}

/** Stands around the sportsbook's tabs. */
export function NationalModeProvider({ children }: { children?: ReactNode }) {
  const isNational = useIsNationalMode();
  const [visible, setVisible] = useState(false);
  // Opening or closing the prompt leaves this value the same, so pages that read the context
  // re-render only when isNational changes.
  const value = useMemo(
    () => ({
      isNational,
      openStateSelector: () => {
        // Without this check a call outside national mode would be remembered, and the prompt
        // would appear as soon as the mode began.
        if (isNational) setVisible(true);
      },
    }),
    [isNational],
  );
  return (
    <NationalModeContext value={value}>
      {children}
      {isNational && <LoginPrompt open={visible} onClose={() => setVisible(false)} />}
    </NationalModeContext>
  );
}
