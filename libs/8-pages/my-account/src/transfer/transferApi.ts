import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { pathSegment } from '@varantis/core-networking';
import { z } from 'zod';
import { getJson } from '../service/getJson';

export const TransferRecordSchema = z.object({
  /** "NONE" where nothing moves. */
  status: z.enum(['NONE', 'IN_PROGRESS', 'RETRYING', 'COMPLETED']),
  error: z.object({ title: z.string(), message: z.string() }).nullish(),
});

export type TransferRecord = z.infer<typeof TransferRecordSchema>;

/** How far the move of a player's money between their states is. */
export const fetchGlobalLedgerTransferStatus = (jurisdictionCode: string, transferId: string) =>
  getJson(
    `${getGlobalPamBaseUrl(jurisdictionCode)}/global-ledger/transfer/${pathSegment(transferId)}`,
    TransferRecordSchema,
  );
