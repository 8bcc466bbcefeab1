import type { IncomingMessage } from 'node:http';
import type { Hono } from 'hono';
import type { WebSocket } from 'ws';
import type { Controls } from './controls/controls';
import type { Recorder } from './controls/recorder';
import type { RequestLog } from './controls/requestLog';
import type { World } from './world/world';

/** What happens to a socket that asks for a path an area has taken. */
export type UpgradeHandler = (socket: WebSocket, request: IncomingMessage) => void;

/** The sandbox operator: one world, its switches and its memory, shared by every area. */
export interface Operator {
  /** Players, sessions and events: what one call changes, the next call and the push show. */
  world: World;
  /** Hold, delay, fail or answer differently on a path. */
  controls: Controls;
  /** Every request the app made, in order, with its headers. */
  requests: RequestLog;
  /** What the app sent to analytics, monitoring and the other vendors. */
  recorder: Recorder;
  /** The address under which the sandbox is reached, once it listens. */
  origin(): string;
  /** Takes the sockets whose path matches. The first match wins. */
  onUpgrade(path: RegExp, handler: UpgradeHandler): void;
  /** Says something to every other area, such as "player.changed"; the push side listens. */
  emit(event: string, payload: unknown): void;
  on(event: string, listener: (payload: never) => void): void;
}

/**
 * One feature's share of the back-end. Its own switches for tests stand under
 * "/sandbox/<name>/…".
 */
export interface Area {
  name: string;
  routes(app: Hono, operator: Operator): void;
}
