/*
 * Supplies the identity client to the code check hooks: one injected by a provider above wins,
 * otherwise the session's own is used.
 */
import { createContext, use, useState, type ReactNode } from 'react';
import { authService } from '../../facade/authService';
import type { IdentityApi } from '../../identity/createIdentityApi';

const InjectedApi = createContext<IdentityApi | null>(null);

/** Gives the screens below another identity client than the session's own. */
export const IdentityMfaProvider = ({ api, children }: { api: IdentityApi; children: ReactNode }) => (
  <InjectedApi value={api}>{children}</InjectedApi>
);

export function useIdentityMfaApi(): IdentityApi {
  const injected = use(InjectedApi);
  // Asked for once, on the first render, so later renders keep the same client; skipped when one
  // is injected.
  const [own] = useState(() => (injected ? null : authService.getIdentityMfaApi()));
  const api = injected ?? own;
  if (api) return api;
  throw new Error(
    'No Identity MFA client: wrap with <IdentityMfaProvider api={...} />, or initialize Auth with an adapter that implements getIdentityMfaApi() (e.g. PamAuthAdapter).',
  );
}
