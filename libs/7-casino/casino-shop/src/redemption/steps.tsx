/*
 * Draws the drawer's content for the steps after the selection, from confirmation and terms to
 * success or failure. The components read redemption$ and the values derived from it but don't
 * write to them: a press emits a topic on the message bus, and the step changes elsewhere.
 * REDEMPTION_STEPS joins each step to its title and content. A purchase under way, or credits
 * still without an answer, disables the buttons that would spend again.
 */
import { AdaptiveHtmlContent } from '@varantis/casino-ui/html';
import { messageBus } from '@varantis/core-data-stream';
import { useIsSpendingOpen, useOpenSpendingText } from '@varantis/reward-center-data/creditSpending';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Button, NewButtons } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Loading } from '@varantis/ui/Loading';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import {
  shopRedemptionAcceptTermsPressed,
  shopRedemptionBackToSelectionPressed,
  shopRedemptionConfirmPressed,
  shopRedemptionPlayNowPressed,
  shopRedemptionRetryPressed,
  shopRedemptionReturnToShopPressed,
  shopRedemptionViewTermsPressed,
} from '../topics';
import { PurchaseRows } from './infoRows';
import { isInsufficient$, playable$, redemption$, type RedemptionStep } from './redemptionStore';

const TextButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Button fluid type="minimal" size="lg" text={text} onPress={onPress} />
);

const BackToSelection = () => (
  <TextButton
    text="Return to Bonus Selection"
    onPress={() => messageBus.emit(shopRedemptionBackToSelectionPressed, {})}
  />
);

/**
 * Shared by success and both failure steps, so they leave through the same topic.
 */
const returnToShop = () => messageBus.emit(shopRedemptionReturnToShopPressed, {});

/** Credits without an answer, for this purchase or for something before it. */
function OpenSpending() {
  const text = useOpenSpendingText();
  // Without a text nothing is drawn, so the steps can place this component unconditionally.
  if (!text) return null;
  return (
    <Body size="md" role="status">
      {text}
    </Body>
  );
}

/**
 * Either reason is enough: this purchase is on its way, or credits are still without an answer.
 * Confirm and Try Again are disabled meanwhile, so that a second purchase isn't started on top of
 * an open one.
 */
function useIsBusy(): boolean {
  // Read into a constant first: a hook called to the right of the || would be skipped whenever
  // spending is open, and React needs the same hooks on each render.
  const isRedeeming = useValue(redemption$.isRedeeming);
  return useIsSpendingOpen() || isRedeeming;
}

function ShopRedemptionConfirmation() {
  // True only when the balance is known and below the price: a price of 450 against a balance of
  // 400 blocks the button, while 450 against 450 or against an unknown balance doesn't.
  const isInsufficient = useValue(isInsufficient$);
  const isBusy = useIsBusy();
  return (
    <View className="gap-md">
      <PurchaseRows />
      <Body size="sm" color="fg-moderate">
        {'Once confirmed, credits will be deducted from your account and you can begin playing. '}
        <Link
          inline
          size="sm"
          className="underline"
          onPress={() => messageBus.emit(shopRedemptionViewTermsPressed, {})}
        >
          View Full Terms and Conditions
        </Link>
      </Body>
      <OpenSpending />
      <NewButtons className="gap-xs">
        <Button
          fluid
          size="lg"
          text={isInsufficient ? 'Insufficient Credits' : 'Confirm Redemption'}
          disabled={isInsufficient || isBusy}
          onPress={() => messageBus.emit(shopRedemptionConfirmPressed, {})}
        />
        <BackToSelection />
      </NewButtons>
    </View>
  );
}

/**
 * One height for the dots, the error and the text, so the drawer keeps its size when the terms
 * arrive; longer terms scroll inside.
 */
const TERMS_HEIGHT = 239;

/**
 * Loading is tested first, then the error, then the text. With none of them, as in NO_TERMS, the
 * box stays empty but keeps its height.
 */
function ShopTermsAndConditions() {
  const { isLoading, isError, html } = useValue(redemption$.terms);
  return (
    <View className="gap-md">
      <View className="items-center">
        <Icon name="icon_ui_info" size="xl" decorative />
      </View>
      <View style={{ height: TERMS_HEIGHT }} className="justify-center">
        {isLoading ? (
          <View className="items-center">
            <Loading type="dots" />
          </View>
        ) : isError ? (
          <Body size="md" color="fg-error" className="text-center">
            Unable to load Terms & Conditions. Please try again later.
          </Body>
        ) : (
          html && (
            <ScrollView nestedScrollEnabled tabIndex={0} accessibilityLabel="Terms and conditions">
              <AdaptiveHtmlContent html={html} title="Terms and conditions" />
            </ScrollView>
          )
        )}
      </View>
      <View className="gap-xs">
        <Button
          fluid
          size="lg"
          text="Back to Redemption"
          onPress={() => messageBus.emit(shopRedemptionAcceptTermsPressed, {})}
        />
        <BackToSelection />
      </View>
    </View>
  );
}

function ShopRedemptionSuccess() {
  // For spins the answer may lack playNow; playable$ then falls back on the listing's gameId and
  // the button still appears. Picks without playNow get no button.
  const canPlay = useValue(() => playable$.get() !== undefined);
  return (
    <View className="gap-md">
      <PurchaseRows />
      <Body size="md">Your bonus has been added to your account. You can now play and enjoy your rewards!</Body>
      <View className="gap-xs">
        {canPlay && (
          <Button fluid size="lg" text="Play Now" onPress={() => messageBus.emit(shopRedemptionPlayNowPressed, {})} />
        )}
        <TextButton text="Return to Shop" onPress={returnToShop} />
      </View>
    </View>
  );
}

/**
 * The frame that both failure steps share. The alert role lets screen readers announce it, and the
 * children say what the player can do next.
 */
const FailureMessage = ({ children }: { children: ReactNode }) => (
  <View className="items-center justify-center gap-sm" style={{ height: 258 }} role="alert">
    <Icon name="icon_ui_error" size="xl" color="status-negative" decorative />
    <Body size="xl-bold" className="text-center">
      Redemption Failed
    </Body>
    {children}
  </View>
);

/**
 * Offers another attempt, held back while the purchase or earlier credits are unanswered;
 * OpenSpending shows the text about such credits.
 */
function ShopRedemptionFailed() {
  const isBusy = useIsBusy();
  return (
    <View>
      <FailureMessage>
        <Heading size="lg">Please try again</Heading>
      </FailureMessage>
      <OpenSpending />
      <View className="gap-xs">
        <Button
          fluid
          size="lg"
          text="Try Again"
          disabled={isBusy}
          onPress={() => messageBus.emit(shopRedemptionRetryPressed, {})}
        />
        <TextButton text="Return to Shop" onPress={returnToShop} />
      </View>
    </View>
  );
}

/**
 * Offers no retry, only the way back to the shop.
 */
const ShopRedemptionMultipleFailed = () => (
  <View>
    <FailureMessage>
      <Body size="md" className="text-center">
        {"We're currently unable to process this transaction."}
      </Body>
      <Body size="md" className="text-center">
        Please come back later to try again.
      </Body>
    </FailureMessage>
    <Button fluid size="lg" text="Return to Shop" onPress={returnToShop} />
  </View>
);

/** What the drawer shows at each step. */
export const REDEMPTION_STEPS: Record<
  Exclude<RedemptionStep, 'selection'>,
  { title: string; Content: () => ReactNode }
> = {
  confirmation: { title: 'Confirm Redemption', Content: ShopRedemptionConfirmation },
  termsAndConditions: { title: 'Terms & Conditions', Content: ShopTermsAndConditions },
  success: { title: 'Redemption Successful', Content: ShopRedemptionSuccess },
  failed: { title: 'Redemption Failed', Content: ShopRedemptionFailed },
  multipleFailed: { title: 'Redemption Failed', Content: ShopRedemptionMultipleFailed },
};
