/*
 * Draws the code field with its buttons to verify, resend and change channel, and leaves the code
 * and the requests to its caller. Digits go up through onChange and come back as value; a full
 * code or a press of "Verify" goes to onComplete. Resend and channel change both run through ask,
 * which marks the one under way, so that its button shows as pending and the others are blocked.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { CodeField, type CodeFieldHandle } from '@varantis/ui/CodeField';
import { Heading } from '@varantis/ui/Heading';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { MfaChannel } from '../../identity/mfaSchemas';
import { ChangeMultiFactorAuthChannelButton } from './ChangeMultiFactorAuthChannelButton';

/** The channel in force and the way to the other one: both or neither. */
export type ChannelSwitch =
  | { channel: MfaChannel; handleChannelChange: (channel: MfaChannel) => unknown }
  | { channel?: undefined; handleChannelChange?: undefined };

type MfaInputProps = {
  /**
   * The caller holds the code, so it must feed each onChange back in here for the digits to show.
   */
  value: string;
  title?: string;
  subtitle?: string;
  onChange: (code: string) => void;
  /** With the code once its last digit is there, and without one when the player presses "Verify". */
  onComplete: (code?: string) => unknown;
  /** An answer of false says that no code went out. */
  onResend: () => unknown;
  error?: string | null;
  isLoading: boolean;
  /**
   * Blocks resend and channel change, but not "Verify": a code that already arrived can still be
   * entered.
   */
  isRateLimited: boolean;
  /**
   * Blocks the field and "Verify", but leaves the ways to another code open.
   */
  disabled?: boolean;
} & ChannelSwitch;

/** Entry of a one-time code, with the ways to another one. */
export function MfaInput(props: MfaInputProps) {
  const { value, title, subtitle, onChange, onComplete, onResend, error, isLoading, isRateLimited, disabled } = props;
  // Tells which button is pending. Without it, a resend that also sets isLoading would show
  // "Verify" as pending too.
  const [asking, setAsking] = useState<'resend' | 'channel' | null>(null);
  const [isSentAgain, setIsSentAgain] = useState(false);
  const isBusy = isLoading || asking !== null;
  const field = useRef<CodeFieldHandle>(null);

  // Only once the field takes digits again.
  useEffect(() => {
    if (isSentAgain) field.current?.focus();
  }, [isSentAgain]);

  async function ask(what: 'resend' | 'channel', work: () => unknown) {
    // Takes the old message down, and lets the next success turn the state from false to true,
    // which is what runs the focus effect again.
    setIsSentAgain(false);
    setAsking(what);
    try {
      const answer = await work();
      // Only false counts as no code sent; an undefined answer passes as success. After a channel
      // change, clearing the field is left to the caller.
      if (what === 'channel' || answer === false) return;
      // What stands in the field belongs to the code before.
      onChange('');
      setIsSentAgain(true);
    } finally {
      // Runs after a failure too, or the buttons would stay blocked. The typed digits then remain,
      // since onChange was never reached.
      setAsking(null);
    }
  }

  return (
    <View className="w-full gap-4">
      {title ? (
        <Heading size="md-bold" role="heading" className="text-center">
          {title}
        </Heading>
      ) : null}
      {subtitle ? (
        <Body size="md" color="fg-moderate" className="text-center">
          {subtitle}
        </Body>
      ) : null}
      <CodeField
        ref={field}
        autoFocus
        testID="mfa-code-input"
        value={value}
        error={error}
        disabled={disabled}
        onChange={(code) => {
          // The first digit typed takes down the message about the new code.
          setIsSentAgain(false);
          onChange(code);
        }}
        onComplete={(code) => void onComplete(code)}
        onSubmitEditing={() => void onComplete()}
      />
      <StatusMessage
        status="positive"
        textSize="body-sm"
        text={isSentAgain && !error ? 'A new code was sent.' : undefined}
      />
      <Button
        fluid
        size="lg"
        text="Verify"
        testID="mfa-verify"
        status={isLoading && asking === null ? 'pending' : undefined}
        disabled={isBusy || disabled}
        onPress={() => void onComplete()}
      />
      <Button
        fluid
        size="lg"
        type="tertiary"
        text="Resend Code"
        testID="mfa-resend"
        status={asking === 'resend' ? 'pending' : undefined}
        disabled={isBusy || isRateLimited}
        onPress={() => void ask('resend', onResend)}
      />
      {props.handleChannelChange ? (
        <ChangeMultiFactorAuthChannelButton
          channel={props.channel}
          status={asking === 'channel' ? 'pending' : isBusy || isRateLimited ? 'disabled' : 'idle'}
          handleChannelChange={(channel) => ask('channel', () => props.handleChannelChange(channel))}
        />
      ) : null}
    </View>
  );
}
