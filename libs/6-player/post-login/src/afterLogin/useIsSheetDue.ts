import { kyc$ } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { areTermsPending } from './acceptLatestTerms';
import { useHasGoneOn } from './useHasGoneOn';
import { useIsAttestationPending } from './useIsAttestationPending';

/** One of the sheets after a login is open, or comes as soon as nothing is in its way; or it has let the player go on. */
export function useIsSheetDue(): boolean {
  const isAttestationPending = useIsAttestationPending();
  const hasGoneOn = useHasGoneOn();
  const isOtherDue = useValue(() => areTermsPending() || kyc$.genderEthnicityPrompt.get() !== null);
  return isAttestationPending || isOtherDue || hasGoneOn;
}
