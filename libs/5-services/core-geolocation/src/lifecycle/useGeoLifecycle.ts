/*
 * Ties a location service to the signed-in player, the jurisdiction and the app's foreground
 * state. The hook turns changes of these into calls on GeoLifecycle: prepare has to come before
 * run, because it gives the service its adapter. The remembered session tells the other methods
 * whether a player is there, and lets a replaced adapter carry on for the same one.
 */
import { authState, AuthStatus } from '@varantis/core-auth';
import { getPamRegionCountryState, type PamRegion } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { createGeoComplianceGeoComplyAdapter } from '../check/adapterFactory';
import { GeoCompliance } from '../store/defaultInstance';
import type { GeoComplianceServiceImpl } from '../store/GeoComplianceServiceImpl';
import type { GeoComplianceAdapter } from '../store/types';
import { UnavailableAdapter } from './UnavailableAdapter';

export type AdapterFactory = (options: { region: PamRegion }) => GeoComplianceAdapter;

/** Gives one instance an adapter for each jurisdiction, and runs it while a player is there. */
export class GeoLifecycle {
  private initializedJurisdiction: string | undefined;
  private session: [userId: string, sessionToken: string] | undefined;

  constructor(
    readonly name: string,
    private readonly service: GeoComplianceServiceImpl,
  ) {}

  prepare(factory: AdapterFactory, jurisdictionCode: string): void {
    // The effect calls this whenever any of its inputs changes; an unchanged jurisdiction keeps
    // its adapter.
    if (this.initializedJurisdiction === jurisdictionCode) return;
    // Also forgets the session, so run has to follow before anything starts for the new
    // jurisdiction.
    this.destroy();
    this.initializedJurisdiction = jurisdictionCode;
    const make = () => factory({ region: getPamRegionCountryState(jurisdictionCode) });
    try {
      this.service.init(make());
    } catch (failure) {
      this.service.init(new UnavailableAdapter(failure, () => this.replaceWith(make())));
    }
  }

  private replaceWith(adapter: GeoComplianceAdapter): GeoComplianceAdapter {
    // The service's destroy, not this class's own, which would drop the session that is needed two
    // lines below.
    this.service.destroy();
    this.service.init(adapter);
    // The new adapter hasn't been told of the player yet. With no session it is only put in place.
    if (this.session) this.run(...this.session);
    return adapter;
  }

  run(userId: string, sessionToken: string): void {
    this.session = [userId, sessionToken];
    this.service.setSession(userId, sessionToken);
    this.service.start();
  }

  follow(appState: string): void {
    if (!this.session) return;
    // Other states, such as iOS's 'inactive' during a brief interruption, change nothing.
    if (appState === 'active') this.service.start();
    if (appState === 'background') this.service.stop();
  }

  halt(): void {
    // Both the player scope and the effect below can call this for one logout; the second call
    // finds no session and does nothing.
    if (!this.session) return;
    this.session = undefined;
    this.service.stop();
    this.service.clear();
  }

  destroy(): void {
    this.session = undefined;
    // Without this, a new mount in the same jurisdiction would be taken for prepared and get no
    // adapter.
    this.initializedJurisdiction = undefined;
    this.service.destroy();
  }
}

export function useGeoLifecycle(lifecycle: GeoLifecycle, factory: AdapterFactory, mayRun: boolean): void {
  const { jurisdictionCode } = useCurrentJurisdiction();
  // An id counts only while authenticated; null makes the effect below halt the check.
  const userId = useValue(() =>
    authState.status.get() === AuthStatus.AUTHENTICATED ? authState.playerId.get() : null,
  );
  const sessionToken = useValue(authState.sessionToken);

  useEffect(() => {
    // At once, not with the next render: the next player must never see this one's "in-bounds".
    const unregister = playerScope.register({ name: lifecycle.name, reset: () => lifecycle.halt() });
    const subscription = AppState.addEventListener('change', (state) => lifecycle.follow(state));
    return () => {
      unregister();
      subscription.remove();
      lifecycle.destroy();
    };
  }, [lifecycle]);

  useEffect(() => {
    // Prepared even without a player, so the adapter is in place when one logs in.
    if (jurisdictionCode) lifecycle.prepare(factory, jurisdictionCode);
    if (jurisdictionCode && mayRun && userId && sessionToken) lifecycle.run(userId, sessionToken);
    else lifecycle.halt();
  }, [lifecycle, factory, jurisdictionCode, mayRun, userId, sessionToken]);
}

/**
 * Lives outside the hook, so its identity never changes and the effects don't rerun on its
 * account.
 */
const sportsbookLifecycle = new GeoLifecycle('location check', GeoCompliance);

/** Runs the sportsbook's check. Mounted once, at the root. */
export function useGeoComplianceLifecycle(): void {
  useGeoLifecycle(sportsbookLifecycle, createGeoComplianceGeoComplyAdapter, true);
}
