import { MFA_ERRORS } from '../../choices';
import { MfaChallengeSchema, type MfaChallenge } from '../../identity/mfaSchemas';

/**
 * Null means that the change is applied. A challenge that can't be read is a failure: taken for
 * none, the player would be told that a change was saved which the platform still holds back.
 */
export function readMfaChallenge(answer: unknown): MfaChallenge | null {
  const challenge =
    answer !== null && typeof answer === 'object' && 'mfaChallenge' in answer ? answer.mfaChallenge : null;
  if (challenge === null || challenge === undefined) return null;
  const parsed = MfaChallengeSchema.safeParse(challenge);
  if (parsed.success && parsed.data.id) return parsed.data;
  throw new Error(MFA_ERRORS.generic);
}
