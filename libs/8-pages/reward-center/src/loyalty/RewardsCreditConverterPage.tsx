/*
 * Lets a player turn Reward Credits into Casino Bonus Cash, on a page or in an overlay that share
 * one content component. The typed text is the source of everything: problemWith judges it, the
 * worth is worked out from it, and send converts it through a mutation. A finished outcome
 * replaces the form with a confirmation, while a failure keeps the form and adds a message. The
 * form is also locked while the creditSpending hooks report spending as open, and an outcome that
 * arrives when the page is out of sight is announced instead.
 */
import { useMutation } from '@tanstack/react-query';
import { readTypedAmount, toAsciiDigits } from '@varantis/platform';
import {
  announceSpending,
  resumeSpending,
  useIsSpendingOpen,
  useOpenSpendingText,
} from '@varantis/reward-center-data/creditSpending';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Skeleton } from '@varantis/ui/Skeleton';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { TextField } from '@varantis/ui/TextField';
import { Body, Display, Heading } from '@varantis/ui/Typography';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { convertCredits } from './convertCredits';
import { formatCreditsInDollars, LEAST_CREDITS } from './credits';
import { LoyaltyPage } from './LoyaltyPage';
import { AccountMissing } from './MemberInfo';

/**
 * Offered only when smaller than the balance; the "All" button stands for the balance itself.
 */
const QUICK_AMOUNTS = [500, 1000, 2500];

/**
 * Number turns an empty amount into 0, which is why problemWith also looks for a digit in what was
 * read.
 */
const creditsIn = (text: string): number => Number(readTypedAmount(text).amount);

/** What is wrong with the typed amount. */
export function problemWith(text: string, balance: number): string | undefined {
  // An untouched field is not reported as a mistake. The Redeem button checks for empty text on
  // its own.
  if (text === '') return undefined;
  const credits = creditsIn(text);
  // Of "-500" and "500-1000", an amount would be read that nobody means.
  const isNumber = /^[\d.,\s]+$/.test(toAsciiDigits(text)) && /\d/.test(readTypedAmount(text).amount);
  // Points and commas pass the character test because they can group digits, so a fraction gets
  // this far and is stopped by Number.isInteger, which refuses NaN as well.
  if (!isNumber || !Number.isInteger(credits)) return 'Enter a whole number.';
  if (credits < LEAST_CREDITS) return `Redeem at least ${LEAST_CREDITS} Reward Credits.`;
  // The whole balance may be spent: with 2500 credits, 2500 passes and 2501 gives "You have 2,500
  // Reward Credits."
  return credits > balance ? `You have ${balance.toLocaleString('en-US')} Reward Credits.` : undefined;
}

interface ContentProps {
  onDone: () => void;
  onGoToCasino?: () => void;
}

interface ConvertedProps extends ContentProps {
  credits: number;
  /**
   * Comes from the conversion's result and not from the account query, so it is right even before
   * the account is fetched again.
   */
  remaining: number;
}

/**
 * "Done" turns primary when there is no way to the casino, so one button stands out in either
 * case.
 */
function Converted({ credits, remaining, onDone, onGoToCasino }: ConvertedProps) {
  return (
    <View className="items-center gap-md py-lg" role="status">
      <SuccessMark />
      <Heading size="xl-bold" role="heading" className="text-center">
        {`${formatCreditsInDollars(credits)} added to your Casino Bonus Cash`}
      </Heading>
      <Body size="md" color="fg-moderate" className="text-center">
        {`You have ${remaining.toLocaleString('en-US')} Reward Credits left.`}
      </Body>
      <View className="w-full gap-xs pt-sm">
        {onGoToCasino && <Button fluid size="lg" text="Go to Casino" onPress={onGoToCasino} />}
        <Button fluid size="lg" type={onGoToCasino ? 'minimal' : 'primary'} text="Done" onPress={onDone} />
      </View>
    </View>
  );
}

function RewardsCreditConverterContent({ onDone, onGoToCasino }: ContentProps) {
  const { data: account, isLoading, isNotOptedIn, refetch } = useVarantisRewards();
  const {
    mutateAsync: convert,
    data: outcome,
    isPending,
    isError,
    reset,
  } = useMutation({ mutationFn: convertCredits });
  const isOpen = useIsSpendingOpen();
  const openText = useOpenSpendingText();
  // Kept as text and not as a number, so that half-typed or wrong input stays in the field for
  // problemWith to judge.
  const [text, setText] = useState('');
  // Two presses can come before the button is drawn as busy.
  const isSending = useRef(false);
  // Passed as the effect itself, so it must return nothing or a cleanup function. The empty list
  // ties it to mounting.
  useEffect(resumeSpending, []);
  // Under another tab the page stays as it is, and nobody sees it.
  const isHere = useRef(true);
  // The empty list keeps the callback the same between renders; a new one each time would make the
  // focus effect run again. A ref holds the answer because send reads it after an await, when a
  // state value from its closure would be out of date.
  useFocusEffect(
    useCallback(() => {
      isHere.current = true;
      // Runs on losing focus and on unmounting alike, so a conversion that outlives this component
      // is announced too.
      return () => void (isHere.current = false);
    }, []),
  );
  // Comes before the loading and account checks, so the confirmation stays up whatever the account
  // query answers afterwards.
  if (outcome?.state === 'done') {
    const { request, result } = outcome;
    return <Converted credits={request.credits} {...result} onDone={onDone} onGoToCasino={onGoToCasino} />;
  }
  if (isLoading) return <Skeleton width="100%" height={260} rounded="lg" />;
  // A player who has not opted in has no account for a good reason and goes on, with a balance of
  // 0 and so the note about the minimum.
  if (!account && !isNotOptedIn) return <AccountMissing refetch={refetch} />;

  // A conversion can fail in two ways: by throwing, which sets isError, or by settling with the
  // state "failed".
  const hasFailed = isError || outcome?.state === 'failed';
  // isOpen covers spending that this component's own mutation is not waiting for.
  const isBusy = isPending || isOpen;
  const balance = account?.rewardCreditBalance ?? 0;
  const problem = problemWith(text, balance);
  const change = (next: string) => {
    setText(next);
    // Clears the failed outcome, so that its message does not stand beside a new amount.
    if (hasFailed) reset();
  };
  const send = async () => {
    if (isSending.current) return;
    isSending.current = true;
    // The catch makes sure that the flag below is released after a rejection too. The failure is
    // not lost, since the mutation still reports it through isError.
    const settled = await convert(creditsIn(text)).catch(() => undefined);
    isSending.current = false;
    // In sight, the form or the confirmation shows the outcome itself. After a rejection there is
    // nothing settled to announce.
    if (settled && !isHere.current) announceSpending(settled);
  };
  // A balance of 1800 gives 500, 1000 and 1800 as "All". The comparison is strict so that a
  // balance of 1000 does not appear twice, which would also repeat a key.
  const amounts = [
    ...QUICK_AMOUNTS.filter((amount) => amount < balance),
    ...(balance >= LEAST_CREDITS ? [balance] : []),
  ];
  // The worth is worked out from 0 while the text is empty or has a problem, so no dollars are
  // promised for an amount that can't be sent. The failure message gives way to a problem with the
  // amount, so the two are not shown together.
  return (
    <View className="gap-lg">
      <View className="items-center">
        <Display size="2xl-bold" testID="redeem-balance">
          {balance.toLocaleString('en-US')}
        </Display>
        <Body size="md" color="fg-moderate">
          Reward Credits available
        </Body>
      </View>
      {balance < LEAST_CREDITS ? (
        <Body size="md" className="text-center">
          Minimum of 100 Reward Credits Required
        </Body>
      ) : (
        <>
          <View className="gap-sm">
            <TextField
              label="Reward Credits to redeem"
              value={text}
              onChange={change}
              inputMode="numeric"
              statusMessage={problem}
              disabled={isBusy}
            />
            <View className="flex-row flex-wrap gap-sm">
              {amounts.map((amount) => (
                <Button
                  key={amount}
                  size="sm"
                  type="secondary"
                  text={amount === balance ? 'All' : amount.toLocaleString('en-US')}
                  accessibilityLabel={amount === balance ? 'All credits' : `${amount} credits`}
                  disabled={isBusy}
                  onPress={() => change(String(amount))}
                />
              ))}
            </View>
          </View>
          <View className="flex-row items-center justify-between rounded-md bg-bg-layer-two p-md">
            <Body size="md">Casino Bonus Cash</Body>
            <Heading size="xl-bold" testID="redeem-value">
              {formatCreditsInDollars(text && !problem ? creditsIn(text) : 0)}
            </Heading>
          </View>
          {openText && (
            <Body size="md" role="status">
              {openText}
            </Body>
          )}
          {hasFailed && !isBusy && !problem && (
            <Body size="md" color="fg-error" role="alert">
              We couldn’t redeem your Reward Credits. Please try again.
            </Body>
          )}
          <Button
            fluid
            size="lg"
            text="Redeem"
            loading={isBusy}
            disabled={isBusy || text === '' || problem !== undefined}
            onPress={() => void send()}
          />
          <Body size="sm" color="fg-moderate">
            {`100 Reward Credits are worth ${formatCreditsInDollars(100)}. Casino Bonus Cash is for play in the casino and can’t be turned back into Reward Credits.`}
          </Body>
        </>
      )}
    </View>
  );
}

interface RewardsCreditConverterPageProps {
  onBack?: () => void;
  onGoToCasino?: () => void;
  /**
   * Without the header the back button goes, but "Done" still leaves through the same function.
   */
  showHeader?: boolean;
}

/** Turns reward credits into casino bonus cash. */
export function RewardsCreditConverterPage({
  onBack,
  onGoToCasino,
  showHeader = true,
}: RewardsCreditConverterPageProps) {
  const { rewards } = useRewardRoutes();
  // Back to the loyalty page that lies below, or else in place of this one: never a second one on top.
  const leave = onBack ?? (() => router.dismissTo(`${rewards}?view=legacy`));
  // The page hands leave to both the back button and the content, so going back and finishing end
  // in the same place.
  return (
    <LoyaltyPage>
      {showHeader && (
        <>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Go back"
            onPress={leave}
            className="min-h-11 min-w-11 flex-row items-center gap-xs self-start"
          >
            <Icon name="icon_ui_chevron-left" size="lg" decorative />
            <Heading size="lg-bold">Back</Heading>
          </Pressable>
          <Heading size="md-bold" role="heading" className="text-center uppercase">
            Redeem Credits
          </Heading>
        </>
      )}
      <RewardsCreditConverterContent onDone={leave} onGoToCasino={onGoToCasino} />
    </LoyaltyPage>
  );
}

/**
 * The overlay brings its own title and passes no way to the casino, so its confirmation offers
 * "Done" alone.
 */
interface RewardsCreditConverterProps {
  open: boolean;
  onClose: () => void;
  testID?: string;
}

/** The same above any page. */
export const RewardsCreditConverter = ({
  open,
  onClose,
  testID = 'redeem-credits-modal',
}: RewardsCreditConverterProps) => (
  <Overlay
    open={open}
    type="modal"
    size="lg"
    textAlign="left"
    dataQa={testID}
    content={{ title: 'Redeem Credits' }}
    onOpenChange={(isOpen) => !isOpen && onClose()}
  >
    <RewardsCreditConverterContent onDone={onClose} />
  </Overlay>
);
