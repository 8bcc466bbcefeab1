import type { IncomingMessage } from 'node:http';
import type { Hono } from 'hono';
import type { WebSocket } from 'ws';
import { Controls } from './controls/controls';
import { Recorder } from './controls/recorder';
import { RequestLog } from './controls/requestLog';
import type { Bus } from './world/bus';
import type { ClockOptions } from './world/clock';
import type { Home } from './world/homes';
import { World } from './world/world';

/** What happens to a socket that asks for a path an area has taken. */
export type UpgradeHandler = (socket: WebSocket, request: IncomingMessage) => void;

/** The sandbox operator: one world, its switches and its memory, shared by every area. */
export interface Operator extends Bus {
  /** Time, players, money and events: what one call changes, the next call and the push show. */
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
}

/**
 * One feature's share of the back-end. Its own switches for tests stand under
 * "/sandbox/<name>/…".
 */
export interface Area {
  name: string;
  routes(app: Hono, operator: Operator): void;
}

/** Without a server there is no address of its own and no socket. */
export function createOperator(
  clock?: ClockOptions,
  server?: Pick<Operator, 'origin' | 'onUpgrade'>,
  home?: () => Home,
): Operator {
  const world = new World(clock, home);
  return {
    world,
    ...world.bus,
    controls: new Controls(),
    requests: new RequestLog(),
    recorder: new Recorder(),
    origin: () => 'http://localhost',
    onUpgrade: () => undefined,
    ...server,
  };
}
