/*
 * Turns a KYC status into the wording used in reports, from a fixed table for manual verification
 * and from the status's own name otherwise.
 */
import type { KycStatus } from '@varantis/core-kyc/store';

const MANUAL: Partial<Record<KycStatus, string>> = {
  'awaiting-ssn': 'verify ssn',
  'awaiting-kba': 'knowledge based auth',
  'awaiting-docs': 'not started',
  'awaiting-dormancy-docs': 'not started',
  'awaiting-adhoc-docs': 'not started',
  'awaiting-review': 'pending review',
  'awaiting-reattest': 'pending review',
  approved: 'verified',
  rejected: 'we need more information',
};

// What reports call a status, from anywhere and at a venue.
export const tetheredRegStatusFormat = (status: KycStatus): string => status.replaceAll('-', ' ').toLowerCase();
/**
 * A status that the table lacks keeps its own name: 'device-verification' becomes 'device
 * verification'.
 */
export const manualKycStatusFormat = (status: KycStatus): string => MANUAL[status] ?? tetheredRegStatusFormat(status);
