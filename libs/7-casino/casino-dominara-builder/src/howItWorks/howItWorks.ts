/*
 * Holds the how-it-works sheet's state, written by its machine and read by its drawer; resetting
 * the view leaves the opt-in status alone.
 */
import { observable } from '@varantis/state';

export type CtaStatus = 'checking' | 'guest' | 'ready' | 'joining' | 'failed' | 'joined';

export const howItWorks$ = observable({
  drawerState: 'closed' as 'closed' | 'open',
  /** The slides, or the terms. */
  view: 'main' as 'main' | 'terms',
  ctaStatus: 'checking' as CtaStatus,
});

export const resetHowItWorksView = (): void => void howItWorks$.assign({ drawerState: 'closed', view: 'main' });
