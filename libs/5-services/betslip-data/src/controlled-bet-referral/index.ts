import { ApiGatewayClient } from '@varantis/core-networking';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';

// Certified as a unit of its own: keep everything else out of this folder.

/** `playerId` is the external id of the session. Rejects unless the back-end agrees. */
const answerOffer = async (answer: 'accept' | 'reject', playerId: string): Promise<Response> =>
  ApiGatewayClient.post(resolveBetslipEndpoint(`bets/referral/${answer}`), undefined, { PlayerId: playerId });

export const controlledAcceptBetReferral = (playerId: string): Promise<Response> => answerOffer('accept', playerId);
export const controlledRejectBetReferral = (playerId: string): Promise<Response> => answerOffer('reject', playerId);
