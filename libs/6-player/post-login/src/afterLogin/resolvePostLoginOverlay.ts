import type { KycStatus } from '@varantis/core-kyc/store';

export type PostLoginOverlay = 'none' | 'terms' | 'attestation' | 'gender-ethnicity';

export interface PostLoginSituation {
  /** Something that comes first is in front, or about to be. */
  isHeldBack: boolean;
  termsPending: boolean;
  status: KycStatus | null;
  hasAttestationDetails: boolean;
  genderEthnicityEligible: boolean;
  /** The player is being congratulated on their verified identity, or is about to be. */
  verifiedSuccessActive: boolean;
}

/** One question at a time: what the law wants comes before what the player may skip. */
export function resolvePostLoginOverlay(situation: PostLoginSituation): PostLoginOverlay {
  const { status } = situation;
  if (situation.isHeldBack) return 'none';
  if (situation.termsPending) return 'terms';
  if (status === 'awaiting-reattest' && situation.hasAttestationDetails) return 'attestation';
  if (situation.verifiedSuccessActive || status !== 'approved') return 'none';
  return situation.genderEthnicityEligible ? 'gender-ethnicity' : 'none';
}
