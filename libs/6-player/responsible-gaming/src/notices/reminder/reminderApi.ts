/*
 * Asks the servers the questions behind the monthly reminder and records its acknowledgement. The
 * hook calls them in order and stops at the first that settles the matter: deposits where the
 * state demands it, then the last acknowledgement, then the limits. Answers are parsed before use,
 * so one of an unexpected shape fails like a failed request.
 */
import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { TimeSchema } from '@varantis/core-networking/answers';
import { platformNow } from '@varantis/platform';
import { z } from 'zod';
import { fetchDepositLimits, fetchLoginLimits, fetchWagerLimits } from '../../limits/limitsApi';

const AcknowledgementSchema = z.object({ rgAcknowledgementDatetime: TimeSchema });
export const CompletedDepositsSchema = z.object({ payments: z.array(z.unknown()) });

/**
 * The player's id goes through pathSegment as it becomes part of the path. Without a current
 * universe that segment is empty.
 */
const ofPlayer = (service: string, jurisdictionCode: string, playerId: string): string =>
  `${getRegionPamBaseUrl(jurisdictionCode)}/${service}/v1/${getCurrentApiUniverse() ?? ''}/${pathSegment(playerId)}`;

export async function fetchAcknowledgedAt(jurisdictionCode: string, playerId: string) {
  const answer = await ApiGatewayClient.get(ofPlayer('players', jurisdictionCode, playerId));
  return AcknowledgementSchema.parse(await answer.json()).rgAcknowledgementDatetime;
}

/** A failure counts as yes: it must not bring up the reminder. */
export async function fetchHasCompletedDeposit(jurisdictionCode: string, playerId: string): Promise<boolean> {
  // One entry is enough, as the question is whether there is any.
  const query = 'paymentType=deposit&paymentStatus=completed&perPage=1';
  try {
    const answer = await ApiGatewayClient.get(
      `${ofPlayer('payments', jurisdictionCode, playerId)}/transactions?${query}`,
    );
    return CompletedDepositsSchema.parse(await answer.json()).payments.length > 0;
  } catch {
    // The caller then goes on to the acknowledgement and the limits in place of opening at once.
    return true;
  }
}

/**
 * Failures reach the caller, which reports them and leaves the reminder closed.
 */
export async function postRgAcknowledgement(jurisdictionCode: string, playerId: string): Promise<void> {
  const body = JSON.stringify({ acknowledgementDatetime: new Date(platformNow()).toISOString() });
  const headers = { 'Content-Type': 'application/json' };
  await ApiGatewayClient.patch(`${ofPlayer('players', jurisdictionCode, playerId)}/rg`, body, headers);
}

export async function fetchHasAnyActiveLimits(
  jurisdictionCode: string,
  playerId: string,
  hasLossLimits: boolean,
): Promise<boolean> {
  // Asked side by side. If one fails the whole check fails, so a missing answer is never taken for
  // "no limits".
  const [deposits, wallet, { limits }] = await Promise.all([
    fetchDepositLimits(jurisdictionCode, playerId),
    fetchWagerLimits(jurisdictionCode, playerId, hasLossLimits),
    fetchLoginLimits(jurisdictionCode, playerId),
  ]);
  // Deposit and login limits also come in types that the player did not set, and these don't
  // count. Wallet limits are taken without this filter.
  const set = [...deposits.map(({ limit }) => limit), ...limits].filter(({ type }) => type === 'player');
  const walletLimits = Object.values(wallet).flatMap((periods) => Object.values(periods ?? {}));
  // A limit of 0 counts as set, since 0 != null; a missing limit or a null value does not.
  return [...set.map(({ activeLimit }) => activeLimit), ...walletLimits].some((limit) => limit?.value != null);
}
