import { ApiGatewayClient } from '@varantis/core-networking';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';

interface CashOut {
  betId: string;
  /** In cents, as the player saw and confirmed it. */
  cashOutValue: number;
  /** The external id of the session. */
  playerId: string;
}

/** Gives the gateway's response as it is, and rejects with its errors. */
export function controlledExecuteCashOut({ betId, cashOutValue, playerId }: CashOut): Promise<Response> {
  return ApiGatewayClient.post(resolveBetslipEndpoint('bets/cashout'), JSON.stringify({ betId, cashOutValue }), {
    PlayerId: playerId,
  });
}
