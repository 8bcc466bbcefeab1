import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { IdentityMfaProvider } from '@varantis/core-auth/mfa';
import { createIdentityApi } from '@varantis/core-auth';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentType, type ReactNode } from 'react';

/** Where the flow's screens send the player. The tests' stand-in for the router calls it. */
export const places = { go: (_path: string) => {} };

/** An identity client whose recovery calls tests can steer. */
export function createTestApi() {
  const pushed = { id: 'm1', at: '', expires: '' };
  const attempt = { id: 'a', mfaId: 'm1', code: '', at: '' };
  return Object.assign(createIdentityApi({ baseUrl: 'https://identity.test' }), {
    pushMfaCodeV1: jest.fn(async (_input: object) => pushed),
    authenticateMfaV1: jest.fn(async ({ code }: { code: string }) => ({ ...attempt, succeeded: code === '123456' })),
    forgotPassword: jest.fn(async (_input: object): Promise<unknown> => undefined),
  });
}

interface FlowProps {
  Provider: ComponentType<{ children?: ReactNode }>;
  steps: Record<string, ComponentType>;
  api: ReturnType<typeof createTestApi>;
}

/** The screens of a flow, one at a time, as a stack would show them. */
export function renderFlow({ Provider, steps, api }: FlowProps, start: string) {
  const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Infinity } } });
  function Steps() {
    const [path, setPath] = useState(start);
    places.go = setPath;
    const Step = steps[path];
    return Step ? <Step /> : null;
  }
  return render(
    <QueryClientProvider client={client}>
      <IdentityMfaProvider api={api}>
        <Provider>
          <Steps />
        </Provider>
      </IdentityMfaProvider>
    </QueryClientProvider>,
  );
}

export const type = (testID: string, text: string) => fireEvent.changeText(screen.getByTestId(testID), text);
/** With everything that the press sets off, up to the next screen. */
export const press = (testID: string) =>
  act(async () => {
    fireEvent.press(screen.getByTestId(testID));
    await jest.advanceTimersByTimeAsync(200);
  });
export const enter = (testID: string, text: string) =>
  act(async () => {
    type(testID, text);
    await jest.advanceTimersByTimeAsync(200);
  });
