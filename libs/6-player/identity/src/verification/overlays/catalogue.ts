/*
 * Maps a kind of overlay to a function that loads its component on demand, so a dialog's module is
 * imported only once it is asked for. Each function picks a named export out of its module. A kind
 * without an entry gives undefined, which the caller has to expect.
 */
import type { ComponentType } from 'react';
import type { OverlayKind } from '@varantis/sign-up-journey/flow';

/** What draws the sheets and dialogs of verification; those of the sign-up come on top. */
// oxfmt-ignore
export const verificationOverlays: Partial<Record<OverlayKind, () => Promise<ComponentType>>> = {
  'exit-verification': async () => (await import('./ExitVerificationOverlay')).ExitVerificationOverlay,
  'device-verification-error': async () => (await import('./DeviceVerificationErrorOverlay')).DeviceVerificationErrorOverlay,
  'login-error-unverified': async () => (await import('./LoginErrorUnverifiedOverlay')).LoginErrorUnverifiedOverlay,
  // This kind and the three after it share one module, so the first of them to load brings in the
  // others.
  prohibited: async () => (await import('./restrictedAccount')).ProhibitedOverlay,
  'account-suspended': async () => (await import('./restrictedAccount')).AccountSuspendedOverlay,
  'account-self-excluded': async () => (await import('./restrictedAccount')).AccountSelfExcludedOverlay,
  'account-blocked': async () => (await import('./restrictedAccount')).AccountBlockedOverlay,
};
