/*
 * Imitates the native module with web requests, a WebSocket and a local set of listeners. A
 * location request is answered by an event, not by its promise, so listeners must be added before
 * the request is made. Address changes come over the socket and leave through the same `emit`. The
 * last requested user ID is kept as the session's.
 */
import { fetchWithTimeout } from '@varantis/core-networking';
import { platformNow } from '@varantis/platform';
import { getServicesEnabled } from '../device/locationService';
import { GeoComplyErrorCodes } from '../sdk/sdkErrors';
import {
  GEOCOMPLY_GEOLOCATION_AVAILABLE_EVENT,
  GEOCOMPLY_GEOLOCATION_FAILED_EVENT,
  GEOCOMPLY_MYIP_SUCCESS_EVENT,
} from './nativeEvents';
import type { NativeGeoEvent, NativeGeoModule } from './nativeModule';

interface Subscription {
  event: NativeGeoEvent;
  listener: (payload: unknown) => void;
}

/** Stands in for the native module in a developer's build, by asking the sandbox's location service. */
export function createSandboxModule(serviceUrl: string): NativeGeoModule {
  const listeners = new Set<Subscription>();
  // The set is copied first, so a listener may add or remove subscriptions while an event is being
  // delivered.
  const emit = (event: NativeGeoEvent, payload?: unknown) =>
    [...listeners].forEach((each) => each.event === event && each.listener(payload));
  let ipEvents: WebSocket | undefined;
  let userId: string | null = null;

  return {
    async requestGeolocation(request) {
      userId = request.userId;
      const { license, reason, custom_fields: fields } = request;
      const body = JSON.stringify({ license, userId, reason, fields });
      // A failed request or an unreadable body becomes an ordinary answer without a packet, so the
      // caller gets the failure event instead of a rejection.
      const answer = await fetchWithTimeout(`${serviceUrl}/locate`, { method: 'POST', body })
        .then((response) => response.json() as Promise<{ packet?: string }>)
        .catch(() => ({
          packet: undefined,
          code: GeoComplyErrorCodes.NO_NETWORK_CONNECTION,
          message: 'No connection',
        }));
      emit(answer.packet ? GEOCOMPLY_GEOLOCATION_AVAILABLE_EVENT : GEOCOMPLY_GEOLOCATION_FAILED_EVENT, answer);
    },
    async startMyIpService() {
      // Connecting (0) and open (1) sockets are kept; a closing (2) or closed (3) one is replaced,
      // which lets the service start again after a stop.
      if (ipEvents && ipEvents.readyState <= WebSocket.OPEN) return;
      // Replacing the leading `http` turns `https` into `wss` too.
      ipEvents = new WebSocket(`${serviceUrl.replace(/^http/, 'ws')}/events`);
      ipEvents.onmessage = ({ data }) => data === 'ip-change' && emit(GEOCOMPLY_MYIP_SUCCESS_EVENT);
    },
    stopMyIpService: () => ipEvents?.close(),
    ackMyIpSuccess() {},
    getCurrentUserSessionID: async () => userId,
    isLocationServiceSettingEnable: getServicesEnabled,
    requestLocationServiceSetting: getServicesEnabled,
    getTimeDrift: async () => '0',
    getCurrentNetworkTime: async () => String(platformNow()),
    addListener(event, listener) {
      // A new object for each call keeps two subscriptions of the same listener apart, so removing
      // one leaves the other.
      const entry: Subscription = { event, listener };
      listeners.add(entry);
      return { remove: () => void listeners.delete(entry) };
    },
  };
}
