import {
  availableJurisdictions,
  getApiUniverse,
  getCurrentApiUniverse,
  jurisdictionRestoring$,
  setCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { when } from '@varantis/state';
import { toError } from '../errors/authErrors';
import { createGlobalAccountsApi, type GlobalAccountsApi } from '../players/createGlobalAccountsApi';
import { createPlayerApi, type PlayerApi } from '../players/createPlayerApi';
import { globalBaseUrl, regionBaseUrl } from '../requests/baseUrls';
import { createSessionApi } from '../requests/createSessionApi';
import type { AuthFlowDebugLog } from '../state/debugLog';
import { isWeb } from '../state/platformTests';
import { parseSessionToken } from '../state/sessionToken';
import { DeviceIdentity } from './DeviceIdentity';
import { sessionNotStored } from './loginRefusals';
import type { OpenedSession } from './loginResponse';
import { SessionStore } from './SessionStore';

/**
 * The session that this device holds at the platform, with the bearer token and the clients that
 * belong to it. Whoever opens or ends a session takes the next `turn`: an answer to an earlier turn
 * changes nothing here.
 */
export class PamSession {
  readonly store = new SessionStore();
  readonly device = new DeviceIdentity(this.store);
  /** Settles once the last run's session is back; every request waits for it. */
  readonly loaded: Promise<void>;
  private turn = 0;
  private playerApi: PlayerApi | null = null;
  private globalAccountsApi: GlobalAccountsApi | null = null;

  constructor(
    private readonly log: AuthFlowDebugLog,
    wipeFirst: boolean,
  ) {
    this.loaded = this.load(wipeFirst);
  }

  takeTurn(): number {
    this.turn += 1;
    return this.turn;
  }

  isTurn(turn: number): boolean {
    return turn === this.turn;
  }

  async open(session: OpenedSession): Promise<void> {
    await Promise.all([
      this.adopt(session.token, session.accountId, session.startsAt),
      this.store.saveLastLoginDatetime(session.lastLoginDatetime),
      this.store.saveAccountIsClosed(session.isClosed),
    ]);
  }

  /**
   * Takes over a session that the platform has opened. One that a browser can't keep is ended again, since its other
   * tabs would know nothing of it. A phone runs the app once: there it lasts until the app is closed.
   */
  async adopt(token: string, playerId: string, startsAt?: string): Promise<void> {
    this.dropClients();
    // The bearer first: a logout that comes while the device still writes must find it to clear.
    ApiGatewayClient.setAuthToken(token);
    try {
      await this.store.open(token, playerId, startsAt);
    } catch (error) {
      this.log('the session could not be stored', { name: toError(error).name });
      if (!isWeb()) return;
      if (this.store.sessionToken === token) {
        this.endOnPlatform(token);
        await this.clear();
      }
      throw sessionNotStored();
    }
  }

  /** Ends the session here as soon as another browser tab has removed or replaced it. */
  followOtherTabs(onEnded: () => void): void {
    this.store.watchOtherTabs(({ token, isReplaced }) => {
      this.takeTurn();
      // A tab that logs out tells the platform; one that logs in knows nothing of this session.
      if (isReplaced) this.endOnPlatform(token);
      void this.clear();
      onEnded();
    });
  }

  async clear(): Promise<void> {
    this.dropClients();
    ApiGatewayClient.setAuthToken(null);
    await this.store.clear();
  }

  /** The platform hears of it, but nobody waits for its answer. */
  endOnPlatform(token: string): void {
    createSessionApi({ baseUrl: regionBaseUrl })
      .logout(token)
      .then(() => this.log('onLogout: server logout ok'))
      .catch(() => this.log('onLogout: server logout failed'));
  }

  getPlayerApi(): PlayerApi {
    if (this.playerApi) return this.playerApi;
    const universe = this.universe();
    const { platformHeaders } = this.device;
    const api = createPlayerApi({ baseUrl: regionBaseUrl, universe, platformHeaders });
    // A client made before the state is known would ask the wrong universe for good.
    if (universe) this.playerApi = api;
    return api;
  }

  getGlobalAccountsApi(): GlobalAccountsApi {
    this.globalAccountsApi ??= createGlobalAccountsApi({ baseUrl: globalBaseUrl });
    return this.globalAccountsApi;
  }

  universe(): string {
    return getCurrentApiUniverse() ?? '';
  }

  private async load(wipeFirst: boolean): Promise<void> {
    if (wipeFirst) await this.store.wipe();
    await this.store.load();
    if (this.store.sessionToken) ApiGatewayClient.setAuthToken(this.store.sessionToken);
    await this.device.getOrCreateDeviceId();
    // Addresses and universe follow the chosen state, which may still be read from the device.
    await when(() => !jurisdictionRestoring$.get());
    this.returnToItsState();
  }

  /**
   * The link that started the app may name another state, and was followed before the session was read.
   * There the platform would refuse the session and the player be logged out.
   */
  private returnToItsState(): void {
    const { universe } = parseSessionToken(this.store.sessionToken);
    const home = availableJurisdictions.find((code) => getApiUniverse(code) === universe);
    if (home && universe !== getCurrentApiUniverse()) setCurrentJurisdiction(home);
  }

  private dropClients(): void {
    this.playerApi = null;
    this.globalAccountsApi = null;
  }
}
