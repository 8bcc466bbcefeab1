/*
 * Draws the cash-out button of one bet from the hook's result alone and keeps no state of its own.
 * CashOutButton draws nothing for a hidden state; otherwise StepButtons picks the button for the
 * state, and a callout may follow below it after a refusal or while the outcome is unknown.
 * Presses go back through the hook's handlers, whose effect on the stores brings the next state
 * here.
 */
import { Button, NewButtons } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { CashoutDisplayProps } from './cashoutButtonState';
import type { CashoutButtonHook } from './useCashoutButton';

interface ActionProps {
  text: string;
  variant: 'ready' | 'updating' | 'pending' | 'success';
  direction?: CashoutDisplayProps['priceDirection'];
  onPress?: () => void;
}

const STATUSES = { ready: undefined, updating: 'alert', pending: 'pending', success: undefined } as const;

/**
 * An updating button without a direction gets no icon, whether the direction is null or left out;
 * 'up' gives icon_ui_trend_up.
 */
function iconOf({ variant, direction }: ActionProps) {
  if (variant === 'success') return { name: 'icon_ui_checkmark_circle', color: 'fg-primary' };
  return variant === 'updating' && direction ? `icon_ui_trend_${direction}` : undefined;
}

/**
 * Leaving out onPress is what disables the button, so the pending and success variants can't start
 * a second cash-out.
 */
const CashoutActionButton = ({ text, variant, direction, onPress }: ActionProps) => (
  <Button
    type="secondary"
    size="sm"
    fluid
    text={text}
    status={STATUSES[variant]}
    // What was paid out is to be read, though there is nothing left to press.
    color={variant === 'success' ? 'fg-primary' : undefined}
    leftIcon={iconOf({ text, variant, direction })}
    disabled={!onPress}
    onPress={onPress}
    accessibilityLabel={text}
  />
);

const SuspendedButton = ({ text }: { text: string }) => (
  <Button
    type="tertiary"
    size="sm"
    fluid
    disabled
    text={text}
    leftIcon="icon_ui_locked"
    // The reason is what a screen reader's user needs.
    accessibilityLabel={`Cash out suspended: ${text}`}
  />
);

/**
 * An empty errorMessage gets the default description too, because of the ||.
 */
const ErrorCallout = ({ errorMessage, hasNewOffer }: CashoutDisplayProps) => (
  <Callout
    status={hasNewOffer ? 'pending' : 'negative'}
    showIcon={!hasNewOffer}
    icon="icon_ui_warning"
    title="We could not cash out your bet."
    description={errorMessage || 'Cash out will return shortly.'}
    showDismiss={false}
    announce
  />
);

/**
 * The keys have to match the hook's lostAnswer. The hook turns 'sending' into undefined, so a
 * request that is simply under way gets no callout.
 */
const LOST_ANSWERS = {
  findingOut: 'No answer came. You’ll see it here as soon as we know.',
  overdue: 'This takes longer than usual. Please look under Settled Bets before you do anything else.',
};

const LostAnswerCallout = ({ lostAnswer }: { lostAnswer: keyof typeof LOST_ANSWERS }) => (
  <Callout
    status="pending"
    showIcon={false}
    title="We’re finding out whether your bet was cashed out."
    description={LOST_ANSWERS[lostAnswer]}
    showDismiss={false}
    announce
  />
);

/** It takes the place of "Cash Out", whose double tap would otherwise sell the bet unasked. */
const Confirmation = ({ displayProps: { text }, onConfirm, onCancel }: CashoutButtonHook) => (
  <NewButtons className="flex-row gap-xs">
    <Button type="tertiary" size="sm" text="Cancel" accessibilityLabel="Cancel cash out" onPress={onCancel} />
    <View className="flex-1">
      <Button type="primary" size="sm" fluid text={text} accessibilityLabel={text} onPress={onConfirm} />
    </View>
  </NewButtons>
);

/**
 * Hidden never gets here, since CashOutButton returns before it; the default branch serves
 * suspended.
 */
function StepButtons(hook: CashoutButtonHook): ReactNode {
  const { state, displayProps, onCashout } = hook;
  const { text, priceDirection, retryText } = displayProps;
  switch (state) {
    case 'loading':
      return <Button type="skeleton" size="sm" fluid disabled accessibilityLabel="Loading cash out" />;
    case 'ready':
      return <CashoutActionButton text={text} variant="ready" onPress={onCashout} />;
    case 'updating':
      return <CashoutActionButton text={text} variant="updating" direction={priceDirection} onPress={onCashout} />;
    case 'confirmation':
      return <Confirmation {...hook} />;
    case 'cashingOut':
      return <CashoutActionButton text={text} variant="pending" />;
    case 'cashedOut':
      return <CashoutActionButton text={text} variant="success" />;
    case 'error':
      // retryText is null when there is no value to try again with, so the locked button gives the
      // reason instead.
      if (!retryText) return <SuspendedButton text={text} />;
      // A retry goes through onCashout and not onConfirm, so the new amount has to be confirmed
      // like the first one. In this state priceDirection compares the offer with the refused
      // amount: it is null when they are equal or nothing was offered, and the button then looks
      // like a plain ready one.
      return (
        <CashoutActionButton
          text={retryText}
          variant={priceDirection ? 'updating' : 'ready'}
          direction={priceDirection}
          onPress={onCashout}
        />
      );
    default:
      return <SuspendedButton text={text} />;
  }
}

/** `hook` is the result of `useCashoutButton`. */
export function CashOutButton({ hook }: { hook: CashoutButtonHook }) {
  if (hook.state === 'hidden') return null;
  return (
    <View className="gap-xs">
      <StepButtons {...hook} />
      {hook.state === 'cashingOut' && hook.lostAnswer && <LostAnswerCallout lostAnswer={hook.lostAnswer} />}
      {hook.state === 'error' && <ErrorCallout {...hook.displayProps} />}
    </View>
  );
}
