/*
 * Gives hook tests an identity service without a network and a wrapper that supplies it. The
 * fake's functions are jest mocks, so a test can inspect their calls or make a single one fail.
 * Each `renderWithApi` gets a query client of its own, which keeps mutation state from passing
 * between tests.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { IdentityApi } from '../../identity/createIdentityApi';
import { IdentityMfaProvider } from '../api/IdentityMfaProvider';

const attempt = (succeeded: boolean) => ({ id: 'attempt', mfaId: 'm', code: 'c', succeeded, at: 'now' });

/** An identity service whose codes are "123456" and whose challenges are numbered. */
export function fakeIdentityApi() {
  // Shared by both push mocks, so the numbers run on across them. A push replaced by a rejection
  // does not count.
  let sent = 0;
  const push = async (_input: object) => ({ id: `push-${(sent += 1)}`, at: 'now', expires: 'later' });
  // Looks at the code alone; any challenge id is accepted, so tests have to assert the id
  // themselves.
  const check = async ({ code }: { mfaId: string; code: string }) => attempt(code === '123456');
  return {
    pushMfaCode: jest.fn(push),
    pushMfaCodeV1: jest.fn(push),
    authenticateMfaV1: jest.fn(check),
    authenticateMfaV2: jest.fn(check),
    authenticateMfaV3: jest.fn(async ({ mfaId, code }: { mfaId: string; code: string }) => ({
      succeeded: code === '123456',
      mfaId,
      mfaProof: code === '123456' ? `proof-of-${mfaId}` : undefined,
    })),
    enableMfa: jest.fn(async () => undefined),
    disableMfa: jest.fn(async () => undefined),
    getMfaActiveStatus: jest.fn(async () => ({})),
  };
}

function withApi(api: object) {
  // Created outside the returned component. Made inside it, each re-render would bring a new
  // client and lose the state of running mutations.
  const queryClient = new QueryClient();
  return ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>
      <IdentityMfaProvider api={api as IdentityApi}>{children}</IdentityMfaProvider>
    </QueryClientProvider>
  );
}

export const renderWithApi = <Result, Props>(hook: (props: Props) => Result, api: object, initialProps?: Props) =>
  renderHook(hook, { wrapper: withApi(api), initialProps });
