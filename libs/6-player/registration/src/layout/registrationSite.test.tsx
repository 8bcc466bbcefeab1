import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { authService, authState, AuthStatus } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { FeatureFlagProvider } from '@varantis/feature-flags';
import { renderRouter, screen, waitFor } from 'expo-router/testing-library';
import { SignUp } from '../steps/SignUp';
import { RegistrationIndex } from './RegistrationIndex';
import { RegistrationLayout } from './RegistrationLayout';
import { SportsbookPage } from './SportsbookPage';

const client = new QueryClient();
const Site = () => (
  <QueryClientProvider client={client}>
    <FeatureFlagProvider>
      <RegistrationLayout />
    </FeatureFlagProvider>
  </QueryClientProvider>
);

it('as a site of its own the sign-up begins at the root, with what the link brought', async () => {
  setSettingsForTests({ isRegistrationSite: true });
  setCurrentJurisdiction('ms');
  authState.status.set(AuthStatus.UNAUTHENTICATED);
  const view = renderRouter(
    { _layout: Site, index: RegistrationIndex, credentials: SignUp },
    { initialUrl: '/?entry=header&bc=OK10' },
  );
  // The flags are waited for, but not for long.
  await waitFor(() => expect(view.getPathnameWithParams()).toBe('/credentials?entry=header&bc=OK10'), {
    timeout: 5000,
  });
  expect(screen.getByText('Create your account')).toBeTruthy();
});

it.each([
  ['/support/need-help?entry=header', '/support/need-help?entry=header'],
  ['/(home)', ''],
  ['/(home)@evil.example', '/(home)@evil.example'],
  ['//evil.example/login', '/login'],
])('leads from %s to the same address on the sportsbook’s site, and to no other host', (initialUrl, expected) => {
  setSettingsForTests({ sportsbookWebOrigin: 'https://sb.example' });
  const replace = jest.fn();
  Object.assign(globalThis, { location: { replace } });
  renderRouter({ index: () => null, '+not-found': SportsbookPage }, { initialUrl });
  // Compares the whole list of calls, so a second redirect would fail the test too.
  expect(replace.mock.calls).toEqual([[`https://sb.example${expected}`]]);
});

it('a link from that site to the sportsbook’s leaves no open account behind', async () => {
  setSettingsForTests({ sportsbookWebOrigin: 'https://sb.example' });
  authState.status.set(AuthStatus.AUTHENTICATED);
  const done: string[] = [];
  jest.spyOn(authService, 'logout').mockImplementation(async () => void done.push('logout'));
  Object.assign(globalThis, { location: { replace: (url: string) => done.push(url) } });
  renderRouter({ index: () => null, '+not-found': SportsbookPage }, { initialUrl: '/account?path=limits' });
  await waitFor(() => expect(done).toEqual(['logout', 'https://sb.example/account?path=limits']));
  // The login status outlives a test, so it is put back.
  authState.status.set(AuthStatus.UNAUTHENTICATED);
});
