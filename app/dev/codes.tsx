/*
 * Puts the code screen and the passkey functions on a page where they can be tried by hand. The
 * address picks the part; the phone and profile parts each build an MFA strategy and hand it to
 * `Code`, which runs it through `useMfaFlow` and gives the flow's handlers to the provider around
 * the layout. Finishing either one sets `isDone`, which replaces the part until the page is
 * mounted again.
 */
import { authService, useAuthState } from '@varantis/core-auth';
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
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

/**
 * The key mounts the layout anew when the contact changes, so nothing that it holds carries over
 * from the other channel. Changing the channel uses the same handler as resending.
 */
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

/**
 * Here closing the screen is what counts as done; the profile part ignores closing and waits for
 * `onSuccess`.
 */
function Phone({ onDone }: { onDone: () => void }) {
  const strategy = useMfaPushStrategy({ phoneNumber: '601-555-0101', universe: 'bq-ms' });
  return <Code strategy={strategy} contact="601-555-0101" onDone={onDone} />;
}

function Profile({ onDone }: { onDone: () => void }) {
  const [contact, setContact] = useState('601-555-0101');
  const { playerId } = useAuthState();
  const strategy = useMfaUpdatePlayerStrategy({
    patch: { email: 'new@sandbox.test' },
    // Without a proof the `mfaProof` key is left out altogether, rather than sent as undefined.
    updateProfile: (patch, mfaProof) =>
      authService.getPlayerApi().updateAccountInfo({
        playerId: playerId ?? '',
        updatedData: { patch, ...(mfaProof ? { mfaProof } : {}) },
      }),
    onSuccess: onDone,
    // Keeps the contact on the screen in step with the channel: the email address for "email", the
    // phone number for anything else.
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
        <Button
          key={credentialId}
          type="tertiary"
          text={`Remove ${label}`}
          onPress={() => remove.mutate({ credentialId })}
        />
      ))}
      <Button text="Add passkey" disabled={add.isPending} onPress={() => add.mutate()} />
      {add.isError ? <Body>{passkeyErrorMessage(add.error, 'It failed.')}</Body> : null}
    </View>
  );
}

/** For a player who is logged in: the code screen at /dev/codes?part=phone or profile, and ?part=passkeys. */
export default function Codes() {
  const { part = 'phone' } = useLocalSearchParams<{ part?: string }>();
  const { isAuthenticated } = useAuthState();
  const [isDone, setIsDone] = useState(false);
  const done = () => setIsDone(true);
  // All three elements are created, but only the chosen one is rendered, so the hooks of the
  // others never run. An unknown part finds no element and leaves the page empty.
  const screens: Record<string, React.JSX.Element> = {
    passkeys: <Passkeys />,
    profile: <Profile onDone={done} />,
    phone: <Phone onDone={done} />,
  };
  return (
    <View className="flex-1 bg-bg-default">
      {isDone ? <Body>Done</Body> : isAuthenticated ? screens[part] : <Body>Log in first</Body>}
    </View>
  );
}
