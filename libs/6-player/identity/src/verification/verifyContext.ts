/*
 * Describes the verification under way in the terms of reports, reading the stores afresh at every
 * call.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Kyc } from '@varantis/core-kyc/store';
import type { VerifyType } from '@varantis/sign-up-journey/analytics';
import { kyc$ } from '@varantis/sign-up-journey/flow';

// What reports say of the verification under way.

export const currentVerifyType = (): VerifyType =>
  kyc$.captureContext.type.peek() === 'tethered' ? 'tethered' : 'manual';

export const verificationEntryPoint = (): 'dormancy_reactivation' | 'registration_flow' =>
  Kyc.getStatus() === 'awaiting-dormancy-docs' ? 'dormancy_reactivation' : 'registration_flow';

/**
 * A missing code and an empty one both give null; 'NY' gives 'ny'.
 */
export const currentRegisteredState = (): string | null =>
  getCurrentJurisdiction()?.jurisdictionCode?.toLowerCase() || null;
