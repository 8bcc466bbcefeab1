/*
 * Explains the offer in a half-sheet: headline and time left, then the numbered steps, then the
 * terms. Each part is left out when its data is missing, so an offer with few details still gives
 * a sheet. The time left is worked out on each render from the expiry date and the current time.
 */
import type { WelcomeOfferStep } from '@varantis/betslip-data/welcomeOffer';
import { useNow } from '@varantis/platform';
import { StepNumber } from '@varantis/registration/offerPicture';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

const MINUTE_MS = 60_000;
const DAY_MS = 86_400_000;

/**
 * Gives the time left as text, or undefined when there is no readable date, which leaves the label
 * out. The current time comes in as an argument, so the result depends on nothing else.
 */
function countdownText(expiration: string | null | undefined, now: number): string | undefined {
  const leftMs = Date.parse(expiration ?? '') - now;
  // A missing or unreadable date makes the difference NaN. This has to be caught first: NaN <= 0
  // is false, and the text would become "NaN days remaining".
  if (Number.isNaN(leftMs)) return undefined;
  if (leftMs <= 0) return 'Expired';
  // Rounds up, so a started day counts in full: 25 hours are 90,000,000 ms, or 1.04 days, and read
  // "2 days remaining", while one last hour reads "1 day remaining". Zero can't come out, as only
  // positive values get here.
  const days = Math.ceil(leftMs / DAY_MS);
  return days === 1 ? '1 day remaining' : `${days} days remaining`;
}

interface WelcomeOfferSheetProps {
  open: boolean;
  /**
   * Given to the overlay as its change handler without a look at the new value, so whatever change
   * it reports counts as a close.
   */
  onClose: () => void;
  bannerHeadline?: string | null;
  /**
   * `stepNumber` is the React key, so it has to be unique in the list. An empty list drops the
   * heading too.
   */
  steps?: readonly WelcomeOfferStep[] | null;
  termsAndConditionsHtml?: string | null;
  offerExpirationDate?: string | null;
}

/** How the welcome offer works, and how long it lasts. */
export function WelcomeOfferSheet({ open, onClose, bannerHeadline, steps, ...offer }: WelcomeOfferSheetProps) {
  const countdown = countdownText(offer.offerExpirationDate, useNow(MINUTE_MS));
  return (
    <Overlay
      open={open}
      type="half-sheet"
      showClose
      textAlign="left"
      dataQa="welcome-offer-sheet"
      onOpenChange={onClose}
      content={{ title: 'Welcome Offer' }}
    >
      <View className="gap-md pb-md">
        <View className="flex-row flex-wrap items-center justify-between gap-xs">
          {bannerHeadline ? <Body size="md-bold">{bannerHeadline}</Body> : null}
          {countdown ? (
            <View className="rounded-full bg-bg-layer-two px-xs py-2xs">
              <Body size="xs-bold">{countdown}</Body>
            </View>
          ) : null}
        </View>
        {steps?.length ? (
          <View className="gap-sm" testID="betslip-welcome-offer-steps">
            <Heading size="sm-bold" role="heading" aria-level={3}>
              How It Works
            </Heading>
            {steps.map(({ stepNumber, title, body }) => (
              <View key={stepNumber} className="flex-row gap-sm">
                <StepNumber number={stepNumber} />
                <View className="min-w-0 flex-1">
                  {title ? <Body size="sm-bold">{title}</Body> : null}
                  {body ? (
                    <Body size="xs" color="fg-moderate">
                      {body}
                    </Body>
                  ) : null}
                </View>
              </View>
            ))}
          </View>
        ) : null}
        {offer.termsAndConditionsHtml ? (
          <View className="gap-2xs border-t border-border-subtle pt-md">
            <Body size="xs-bold">Terms & Conditions</Body>
            <Body size="xs" color="fg-moderate">
              {offer.termsAndConditionsHtml}
            </Body>
          </View>
        ) : null}
      </View>
    </Overlay>
  );
}
