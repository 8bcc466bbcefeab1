import { expect } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { VERA } from './player';

/** Calls a switch under `/sandbox/`. A refusal fails the test, which would otherwise go on with nothing switched. */
export async function steer({ origin }: Sandbox, method: 'PUT' | 'POST' | 'DELETE', path: string, body?: object) {
  const response = await fetch(`${origin}/sandbox/${path}`, { method, body: body && JSON.stringify(body) });
  if (!response.ok) throw new Error(`${method} /sandbox/${path}: ${response.status} ${await response.text()}`);
}

/** For every jurisdiction, unless `state` names one. */
export const setFlag = (sandbox: Sandbox, key: string, value: boolean, state?: string) =>
  steer(sandbox, 'PUT', `flags/${key}`, { value, state });

/** The operator ends a player's session. */
export const endSession = (sandbox: Sandbox, ending: object = {}, username = VERA) =>
  steer(sandbox, 'POST', 'identity/end', { username, ...ending });

/** The data of each event of this name that a vendor was told, once there is one: the app sends them in batches. */
export async function told({ operator }: Sandbox, channel: string, name: string) {
  const entries = () => operator.recorder.list(channel).filter((entry) => entry.name === name);
  await expect.poll(() => entries().length, `"${name}" at ${channel}`).toBeGreaterThan(0);
  return entries().map(({ data }) => data);
}
