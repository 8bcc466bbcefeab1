import { observable } from '@varantis/state';

/** Where the check of a player's identity stands. Only "approved" may deposit, bet and play. */
export const KYC_STATUSES = [
  'approved',
  'rejected',
  'awaiting-ssn',
  'awaiting-kba',
  'awaiting-docs',
  /** The app's own name for "awaiting-docs" of an account that was paused for inactivity. */
  'awaiting-dormancy-docs',
  'awaiting-adhoc-docs',
  'awaiting-review',
  'awaiting-reattest',
  'tethered',
  'device-verification',
  /** The app's own name for one that it doesn't know, such as a newer one of the service's. Nobody may play with it. */
  'unknown',
] as const;

export type KycStatus = (typeof KYC_STATUSES)[number];

export interface AdhocDocRequest {
  id: string;
  documentTypes: string[];
}

export interface KbaQuestion {
  id: string;
  text: string;
  answers: { id: string; text: string }[];
}

export interface KycResult {
  status: KycStatus;
  adhocDocRequests: AdhocDocRequest[];
  questions: KbaQuestion[] | null;
  /** When the questions run out. */
  expiresAt: string | null;
  kycResolutionType: string;
  /** The documents must be shown in person. */
  docsTethered: boolean | null;
  reviewStartedAt?: string;
}

export const verification$ = observable<{
  /** Nothing until the first result of this player is known. */
  result: KycResult | null;
  /** The screens under "/verification/" are open. */
  flowOpen: boolean;
}>({ result: null, flowOpen: false });
