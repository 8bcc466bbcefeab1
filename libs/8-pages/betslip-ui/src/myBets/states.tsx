/*
 * Holds what is shown when there are no cards to draw: the skeleton of a load, and messages for an
 * empty list, a failed load and a logged-out player. The messages share one layout, `State`, and
 * differ in their texts, role and button. None of them fetches anything; the retry comes from the
 * caller.
 */
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';

import { BetHistoryCardSkeleton } from '../betCard';
import { BetSlipIllustration } from './BetSlipIllustration';

/**
 * Both the default and the upper limit: a count of 1 draws one skeleton, 10 draws three and 0
 * none.
 */
const MOST_SKELETONS = 3;

export const BetListSkeleton = ({ count = MOST_SKELETONS, className = '' }: { count?: number; className?: string }) => (
  <View className={`gap-sm ${className}`} aria-busy aria-label="Loading bets">
    {Array.from({ length: Math.min(count, MOST_SKELETONS) }, (_, index) => (
      <BetHistoryCardSkeleton key={index} />
    ))}
  </View>
);

interface StateProps {
  title: string;
  text: string;
  /**
   * Gives the texts the `alert` role, so that a screen reader announces the failure.
   */
  isError?: boolean;
  /**
   * Comes below the texts, as the place for a button.
   */
  children?: ReactNode;
}

/** What stands in place of a list of bets. */
const State = ({ title, text, isError, children }: StateProps) => (
  <View className="w-full max-w-[400px] items-center gap-md self-center px-lg py-2xl">
    <BetSlipIllustration />
    <View role={isError ? 'alert' : undefined} className="gap-2xs">
      <Heading size="lg-bold" role="heading" aria-level={2} className="text-center">
        {title}
      </Heading>
      <Body color="fg-moderate" className="text-center">
        {text}
      </Body>
    </View>
    {children}
  </View>
);

/**
 * Also stands for the saved bets in retail mode.
 */
export const EmptyBetsState = () => (
  <State title="No Available Bets" text="When you place bets they will appear here" />
);

/**
 * The message stays during a retry, with `isRetrying` turning the button to its loading look.
 */
export const FailedBetsState = ({ onRetry, isRetrying }: { onRetry: () => void; isRetrying: boolean }) => (
  <State isError title="Your bets could not be loaded" text="They are safe. Check your connection and try again.">
    <View>
      <Button type="secondary" text="Try Again" loading={isRetrying} onPress={onRetry} />
    </View>
  </State>
);

/** The web's header already has the way to the login. */
export const LoggedOutState = () => (
  <View className={Platform.OS === 'web' ? 'min-h-[400px] justify-center' : undefined}>
    <State title="LOGGED OUT" text="You must be logged in to see bets.">
      {Platform.OS !== 'web' && <Button fluid text="Log In" onPress={() => router.push('/login')} />}
    </State>
  </View>
);
