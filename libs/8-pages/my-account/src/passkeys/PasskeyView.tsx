/*
 * Lists the player's passkeys and lets them create or remove one. The list comes from a query,
 * while creating and removing are mutations that share a single message for their failures.
 * Removal takes two steps: askToRemove picks the variant and opens the sheet, and removeChosen
 * runs once the player has confirmed. The sheet can also lead into add, the same path as the
 * button at the bottom. A successful add shows a notice that goes away by itself.
 */
import { shortBrandName } from '@varantis/core-buildtime-config';
import { ViewLayout, ViewLoading } from '@varantis/account-flow/views';
import { useAuthState } from '@varantis/core-auth';
import {
  hasPennsylvaniaAccount,
  isAlreadyRegisteredError,
  isUserCancelledError,
  MAX_PASSKEYS_PER_USER,
  passkeyErrorMessage,
  useDeletePasskey,
  usePasskeyCapability,
  usePasskeyCredentials,
  useRegisterPasskey,
  useUnknownPasskeyChange,
} from '@varantis/core-auth/passkeys';
import { FindingOut } from '@varantis/responsible-gaming/outcomes';
import { Button } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { PasskeyRemovalSheet, type RemovalVariant } from './PasskeyRemovalSheet';

const JUST_ADDED_MS = 8000;
const ADD_FAILED = 'Failed to add passkey. Please try again.';
const REMOVE_FAILED = 'Failed to remove passkey. Please try again.';
const ALREADY_HERE =
  'You already have a passkey on this device. To add another, use a different device or a security key.';

/**
 * The title serves as the React key in Introduction, so no two entries may share one.
 */
const benefits = [
  { icon: 'icon_ui_locked', title: 'Enhanced security', text: 'No passwords to steal or hack.' },
  {
    icon: 'icon_ui_android_face_id',
    title: 'Faster sign-in',
    text: 'Sign in instantly with what you already use to unlock your device.',
  },
  {
    icon: 'icon_ui_arrows_circling',
    title: 'Works everywhere',
    text: 'Seamless access without the hassle of password management.',
  },
] as const;

const Introduction = () => (
  <View className="gap-md">
    <View className="gap-2xs">
      <Heading size="md-bold" role="heading">
        Passkeys are more secure than passwords.
      </Heading>
      <Body color="fg-moderate">
        Once your passkey is set up, it will replace traditional two-factor authentication (2FA) for future sign-ins.
      </Body>
    </View>
    {benefits.map(({ icon, title, text }) => (
      <View key={title} className="flex-row items-center gap-md">
        <Icon name={icon} size="lg" color="fg-primary" decorative />
        <View className="flex-1">
          <Body size="md-bold">{title}</Body>
          <Body size="sm" color="fg-moderate">
            {text}
          </Body>
        </View>
      </View>
    ))}
  </View>
);

/**
 * The player can't dismiss it, so it stays until the state behind it changes. Leaving out the
 * description also switches off its place in the callout.
 */
const Notice = ({
  status,
  title,
  description,
}: {
  status: 'negative' | 'positive';
  title: string;
  description?: string;
}) => (
  <Callout
    announce
    status={status}
    title={title}
    description={description}
    showDescription={Boolean(description)}
    showDismiss={false}
    showPrimaryCta={false}
    showSecondaryCta={false}
  />
);

/** The passkeys of the player: what they are good for, a new one, and the way to remove one. */
export function PasskeyView() {
  const { user } = useAuthState();
  const { isSupported } = usePasskeyCapability();
  const { data: passkeys, isPending, isFetching, isError } = usePasskeyCredentials();
  const register = useRegisterPasskey();
  const remove = useDeletePasskey();
  const unknown = useUnknownPasskeyChange();
  const [message, setMessage] = useState<string | null>(null);
  const [isJustAdded, setIsJustAdded] = useState(false);
  // Null keeps the sheet closed. The variant is fixed when the player presses Remove, so the
  // wording doesn't change under them if the list is read again meanwhile.
  const [removing, setRemoving] = useState<{ credentialId: string; variant: RemovalVariant } | null>(null);
  // Kept in a ref so that it outlives a render without causing one, and so that a later add or
  // leaving the page can clear it.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  // A list that couldn't be loaded counts as 0, so it doesn't block creating a passkey.
  const isFull = (passkeys?.length ?? 0) >= MAX_PASSKEYS_PER_USER;

  async function add(): Promise<void> {
    // The Create button is disabled while one is being made, but the sheet calls add as well and
    // has no such check.
    if (register.isPending) return;
    // Clears both notices first, so an old result never stands beside the new attempt.
    setMessage(null);
    setIsJustAdded(false);
    try {
      await register.mutateAsync();
      setIsJustAdded(true);
      // The timer of an earlier add would hide the new notice too soon: with successes at 0 and 5
      // seconds, it would fire at 8, after only 3 of the 8 seconds.
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setIsJustAdded(false), JUST_ADDED_MS);
    } catch (failure) {
      // A player who backs out of the prompt has made a choice, so no error is shown.
      if (isUserCancelledError(failure)) return;
      // A passkey that already exists on the device gets its own text, because trying again there
      // wouldn't help. Other failures go through passkeyErrorMessage.
      setMessage(isAlreadyRegisteredError(failure) ? ALREADY_HERE : passkeyErrorMessage(failure, ADD_FAILED));
    }
  }

  function askToRemove(credentialId: string): void {
    setMessage(null);
    // Relies on a current count, which is why the Remove buttons are disabled during a removal and
    // while the list is being fetched. Two passkeys give 'confirm'; a single one gives
    // 'pa-minimum' with a Pennsylvania account and 'last-passkey' without.
    const isLast = passkeys?.length === 1;
    const only: RemovalVariant = hasPennsylvaniaAccount(user) ? 'pa-minimum' : 'last-passkey';
    setRemoving({ credentialId, variant: isLast ? only : 'confirm' });
  }

  async function removeChosen(): Promise<void> {
    if (!removing) return;
    // Closes the sheet before the request starts. The credentialId below can still be read,
    // because this call keeps the value of removing from its own render.
    setRemoving(null);
    try {
      await remove.mutateAsync({ credentialId: removing.credentialId });
    } catch {
      // The sheet is already closed by now, so the failure is told on the page. Catching it here
      // also matters because the caller doesn't wait for the promise.
      setMessage(REMOVE_FAILED);
    }
  }

  // Stands after the hooks, which must run in the same order on each render. It covers only the
  // time before the first answer: a later fetch keeps the list on screen, and a failed first load
  // goes on to the error notice.
  if (isPending) return <ViewLoading />;
  return (
    <ViewLayout>
      <View className="gap-lg">
        {message ? <Notice status="negative" title={message} /> : null}
        {unknown ? (
          <FindingOut
            what={`your passkey was ${unknown.change}`}
            isOverdue={unknown.isOverdue}
            advice="Check your connection, and look here again later."
          />
        ) : null}
        {isJustAdded ? <Notice status="positive" title="Your passkey is ready" /> : null}
        {passkeys?.length ? null : <Introduction />}
        {isError ? (
          <Notice status="negative" title="Unable to load passkeys" description="Please try again later." />
        ) : null}
        {passkeys?.length ? (
          <View className="gap-sm">
            <Body size="md-bold">
              These are your active passkeys for {shortBrandName} and will be used for second-factor authentication.
            </Body>
            {passkeys.map(({ credentialId, label }) => (
              <View key={credentialId} className="flex-row items-center gap-md border-b border-fg-minimal py-sm pr-2xs">
                <Icon name="icon_ui_locked" size="md" color="fg-primary" decorative />
                <Body className="flex-1">{label}</Body>
                <Button
                  type="minimal"
                  size="sm"
                  text="Remove"
                  accessibilityLabel={`Remove ${label}`}
                  // How many are left is known only once the list has been read again.
                  disabled={remove.isPending || isFetching}
                  onPress={() => askToRemove(credentialId)}
                />
              </View>
            ))}
          </View>
        ) : null}
        {isFull ? (
          <Body size="sm" color="fg-moderate">
            {`You've reached the maximum of ${MAX_PASSKEYS_PER_USER} passkeys. Remove one before adding another.`}
          </Body>
        ) : null}
        {isSupported ? (
          <Button
            fluid
            size="lg"
            type="primary"
            text="Create a Passkey"
            testID="passkey-create"
            disabled={isFull || register.isPending}
            status={register.isPending ? 'pending' : undefined}
            onPress={() => void add()}
          />
        ) : (
          <Body size="sm" color="fg-moderate">
            This device can’t create passkeys. Set up a screen lock, or use another device.
          </Body>
        )}
      </View>
      <PasskeyRemovalSheet
        open={removing !== null}
        variant={removing?.variant ?? 'confirm'}
        onCreateFirst={() => {
          // Drops the chosen removal and closes the sheet before add begins. Once the new passkey
          // exists, the player has to press Remove again, and the variant is then picked from the
          // new count.
          setRemoving(null);
          void add();
        }}
        onRemove={() => void removeChosen()}
        onCancel={() => setRemoving(null)}
      />
    </ViewLayout>
  );
}
