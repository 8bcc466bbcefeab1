import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { observe } from '@varantis/state';

import { StreamConnection, type StreamConnectionOptions } from './StreamConnection';
import { CASHOUT_DIFFUSION_MANAGER, cashoutDiffusionState$, logCashoutDiffusion } from './streams';

type ResolveSocketUrl = (jurisdictionCode: string) => string | null | undefined;

/** Keeps the cash-out stream open while a player is logged in, a connection of its own for each. */
export class CashoutDiffusionService {
  private connection: StreamConnection | undefined;
  private player: string | null = null;
  private wired = false;

  constructor(private readonly options: StreamConnectionOptions) {}

  /**
   * Called once at start-up. `readPlayer` gives the logged-in player's id or null and is followed
   * through the stores it reads: the session lies above this library.
   */
  wireToAuth(resolveSocketUrl: ResolveSocketUrl, readPlayer: () => string | null | undefined): void {
    if (this.wired) return;
    this.wired = true;
    observe(
      () => ({ player: readPlayer() || null, code: jurisdiction$.jurisdictionCode.get() }),
      ({ value }) => {
        if (value) this.follow(value.player, value.code, resolveSocketUrl);
      },
    );
  }

  private follow(player: string | null, code: string | null | undefined, resolveSocketUrl: ResolveSocketUrl): void {
    if (player !== this.player) {
      this.connection?.end();
      this.connection = undefined;
      this.player = player;
    }
    if (!player || !code || this.connection) return;
    const url = resolveSocketUrl(code);
    this.options.log('resolved socket', { code, url });
    if (!url) return;
    this.connection = new StreamConnection(this.options);
    void this.connection.open(url);
  }
}

export const cashoutDiffusionService = new CashoutDiffusionService({
  state$: cashoutDiffusionState$,
  manager: CASHOUT_DIFFUSION_MANAGER,
  log: logCashoutDiffusion,
});
