import { useRef, useState } from 'react';
import type { MfaChannel } from '../../identity/mfaSchemas';
import { usePublishQaMfaId } from '../activeQaMfaId';
import { normalizeMfaError, type NormalizedMfaError } from '../errors/normalizeMfaError';
import { deriveMfaChannel } from './deriveMfaChannel';
import { readMfaChallenge } from './readMfaChallenge';

export type ProfilePatch = object;

export interface ProfileUpdateOptions {
  /** Sends the patch, with the proof when there is one, and returns the platform's answer. */
  updateProfile: (patch: ProfilePatch, mfaProof?: string) => Promise<unknown>;
  /** The change is applied. */
  onSuccess: () => unknown;
  /** A further code went out, on this channel. */
  onChannelSwitch?: (channel: MfaChannel) => void;
  onError?: (error: NormalizedMfaError) => void;
  initialChallengeId?: string | null;
  initialPatch?: ProfilePatch;
}

/** One change of the profile: the same patch goes out again with each proof, until nothing more is asked. */
export function useProfileUpdateWithMfa(options: ProfileUpdateOptions) {
  const { updateProfile, onSuccess, onChannelSwitch, onError, initialChallengeId, initialPatch } = options;
  const [challengeId, setChallengeId] = useState(initialChallengeId || null);
  const [isAutoVerified, setIsAutoVerified] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const patch = useRef<ProfilePatch>(initialPatch ?? {});
  const proof = useRef<string | undefined>(undefined);
  usePublishQaMfaId(challengeId);

  async function ask() {
    setIsLoading(true);
    try {
      const sent = proof.current === undefined ? [patch.current] : [patch.current, proof.current];
      return readMfaChallenge(await updateProfile(...(sent as [ProfilePatch, string?])));
    } catch (error) {
      onError?.(normalizeMfaError(error));
      throw error;
    } finally {
      setIsLoading(false);
    }
  }

  async function runLeg(tellsChannel: boolean): Promise<void> {
    const challenge = await ask();
    if (!challenge) {
      onSuccess();
      return;
    }
    setChallengeId(challenge.id);
    if (challenge.code) setIsAutoVerified(true);
    if (tellsChannel) onChannelSwitch?.(deriveMfaChannel(challenge.scope, patch.current));
  }

  return {
    initiateUpdate: (next: ProfilePatch): Promise<void> => {
      patch.current = next;
      proof.current = undefined;
      return runLeg(false);
    },
    completeWithProof: (next: string): Promise<void> => {
      proof.current = next;
      return runLeg(true);
    },
    /** Has the code of the challenge in force sent again. */
    resendCurrentLeg: (): Promise<void> => runLeg(false),
    challengeId,
    isAutoVerified,
    isLoading,
  };
}
