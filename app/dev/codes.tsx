import { authService, PamAuthAdapter, useAuthState, useLogin } from '@varantis/core-auth';
import {
  useMfaFlow,
  useMfaPushStrategy,
  useMfaUpdatePlayerStrategy,
  VerifyDeviceProvider,
  VerifyMFALayout,
  type MfaStrategy,
} from '@varantis/core-auth/mfa';
import {
  passkeyErrorMessage,
  useDeletePasskey,
  usePasskeyCapability,
  usePasskeyCredentials,
  useRegisterPasskey,
} from '@varantis/core-auth/passkeys';
import { featureFlagsApiUrl } from '@varantis/core-buildtime-config';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { initializeFeatureFlags } from '@varantis/feature-flags';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { setTheme } from '@varantis/ui/theme';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

const queryClient = new QueryClient();

function Code({ strategy, contact, onDone }: { strategy: MfaStrategy; contact: string; onDone: () => void }) {
  const flow = useMfaFlow({ strategy });
  return (
    <VerifyDeviceProvider
      contact={contact}
      onVerify={flow.handleCodeSubmit}
      onResend={flow.handleResend}
      displayError={flow.displayError}
      isRateLimited={flow.isRateLimited}
      isLoading={flow.isLoading}
      onChangeChannel={flow.handleResend}
    >
      <VerifyMFALayout key={contact} onBack={() => undefined} onClose={onDone} />
    </VerifyDeviceProvider>
  );
}

function Phone({ onDone }: { onDone: () => void }) {
  const strategy = useMfaPushStrategy({ phoneNumber: '601-555-0101', universe: 'bq-ms' });
  return <Code strategy={strategy} contact="601-555-0101" onDone={onDone} />;
}

function Profile({ onDone }: { onDone: () => void }) {
  const [contact, setContact] = useState('601-555-0101');
  const { playerId } = useAuthState();
  const strategy = useMfaUpdatePlayerStrategy({
    patch: { email: 'new@sandbox.test' },
    updateProfile: (patch, mfaProof) =>
      authService.getPlayerApi().updateAccountInfo({
        playerId: playerId ?? '',
        updatedData: { patch, ...(mfaProof ? { mfaProof } : {}) },
      }),
    onSuccess: onDone,
    onChannelSwitch: (channel) => setContact(channel === 'email' ? 'new@sandbox.test' : '601-555-0101'),
  });
  return <Code strategy={strategy} contact={contact} onDone={() => undefined} />;
}

function Passkeys() {
  const { isSupported } = usePasskeyCapability();
  const list = usePasskeyCredentials();
  const add = useRegisterPasskey();
  const remove = useDeletePasskey();
  return (
    <View className="gap-4 p-4">
      <Body>{isSupported ? 'Passkeys work here' : 'No passkeys here'}</Body>
      {list.data?.map(({ credentialId, label }) => (
        <Button key={credentialId} type="tertiary" text={`Remove ${label}`} onPress={() => remove.mutate({ credentialId })} />
      ))}
      <Button text="Add passkey" disabled={add.isPending} onPress={() => add.mutate()} />
      {add.isError ? <Body>{passkeyErrorMessage(add.error, 'It failed.')}</Body> : null}
    </View>
  );
}

function Parts({ part }: { part: string }) {
  const { isAuthenticated } = useAuthState();
  const { login } = useLogin();
  const [isDone, setIsDone] = useState(false);
  useEffect(() => {
    void (async () => {
      await hydratePersistedJurisdiction();
      initializeFeatureFlags({ jurisdictionCode: 'ms', apiBaseUrl: featureFlagsApiUrl });
      await authService.init(new PamAuthAdapter());
      if (authService.getAuthStatus() !== 'authenticated') await login({ username: 'vera@sandbox.test', password: 'Sandbox1!' });
    })();
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  if (isDone) return <Body>Done</Body>;
  if (!isAuthenticated) return <Body>Logging in</Body>;
  if (part === 'passkeys') return <Passkeys />;
  return part === 'profile' ? <Profile onDone={() => setIsDone(true)} /> : <Phone onDone={() => setIsDone(true)} />;
}

/** The code screen and the passkeys against the sandbox: /dev/codes?part=profile&theme=vrn-dark */
export default function Codes() {
  const { part = 'phone', theme = 'vrn-light' } = useLocalSearchParams<{ part?: string; theme?: string }>();
  useEffect(() => setTheme(theme as 'vrn-light'), [theme]);
  return (
    <QueryClientProvider client={queryClient}>
      <View className="flex-1 bg-bg-default">
        <Parts part={part} />
      </View>
    </QueryClientProvider>
  );
}
