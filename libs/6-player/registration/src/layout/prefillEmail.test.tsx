/*
 * Follows an email address from setRegistrationPrefillEmail through the registration layout into
 * the credentials step. The address is handed over before anything renders, because the flow looks
 * for it when the journey starts.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { authState, AuthStatus } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { FeatureFlagProvider } from '@varantis/feature-flags';
import { ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { registrationPrefillEmail$, setRegistrationPrefillEmail } from '@varantis/sign-up-journey/prefillEmail';
import { fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { SignUp } from '../steps/SignUp';
import { RegistrationIndex } from './RegistrationIndex';
import { RegistrationLayout } from './RegistrationLayout';

const client = new QueryClient();
const Layout = () => (
  <QueryClientProvider client={client}>
    <FeatureFlagProvider>
      <RegistrationLayout />
    </FeatureFlagProvider>
  </QueryClientProvider>
);

it('fills in the address that another page handed over, and locks it until the player wants another one', async () => {
  // useFlowInitialization begins nothing while the state is null.
  setCurrentJurisdiction('ms');
  authState.status.set(AuthStatus.UNAUTHENTICATED);
  setRegistrationPrefillEmail(' ann@b.test ');
  setRegistrationPrefillEmail('  ');
  renderRouter(
    { 'registration/_layout': Layout, 'registration/index': RegistrationIndex, 'registration/credentials': SignUp },
    { initialUrl: '/registration' },
  );
  // The flags are waited for, but not for long.
  const unlock = await screen.findByText('Use another email address', {}, { timeout: 5000 });
  // Looked up anew at each call, so that every check sees the field as last rendered.
  const field = () => screen.getByTestId(ID.EMAIL);
  expect(field().props.value).toBe('ann@b.test');
  expect(field()).toBeDisabled();
  // The address is used up once it is in the form. Left in place, it would make the flow start
  // over at its next run.
  expect(registrationPrefillEmail$.peek()).toBeNull();

  fireEvent.press(unlock);
  expect(field()).toBeEnabled();
  fireEvent.changeText(field(), 'bob@b.test');
  expect(registrationFormState.values[ID.EMAIL].peek()).toBe('bob@b.test');
});
