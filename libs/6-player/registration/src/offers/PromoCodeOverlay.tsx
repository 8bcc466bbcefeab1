/*
 * Lets the player type a promo code, checks it and hands a good one to applyPromo. The text and
 * its error live in the component, while the pending mark is shared through welcomeOffer$. Each
 * check is known by an object in a ref: an answer counts only if that object is still there when
 * it arrives. A problem keeps the sheet open with a message, and success closes it.
 */
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions, welcomeOffer$, welcomeOfferActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { TextField } from '@varantis/ui/TextField';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { findPromoCodeError, PROMO_CODE_MAX_LENGTH } from './promoCodeEntry';
import { applyPromo, settlePromo } from './startingPromo';

const location = Locations.WELCOME_OFFER_BANNER;
/**
 * For applyPromo's question whether its work is out of date. Once accepted, a code is to be
 * applied although the sheet is gone.
 */
const never = () => false;

/** Checks a typed code and applies it. One that was left behind with its sheet changes nothing. */
export function PromoCodeOverlay() {
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();
  const isChecking = useValue(welcomeOffer$.isValidatingPromo);
  const run = useRef<object | null>(null);
  useImpression(() => trackFormFlow({ currentStep: location }));
  useEffect(
    () => () => {
      // Emptying the ref makes a check that is still under way count no more. That check then
      // returns before it resets the pending mark, so the mark is reset here.
      run.current = null;
      welcomeOfferActions.setValidating(false);
    },
    [],
  );

  const apply = async () => {
    // The button and the keyboard's enter key both lead here. The ref changes at once, without
    // waiting for a render, so a quick second press starts no second check.
    if (run.current) return;
    const ownRun = {};
    run.current = ownRun;
    trackCTAClick({ ctaText: CtaTexts.APPLY_PROMO_CODE, location });
    welcomeOfferActions.setValidating(true);
    const problem = await findPromoCodeError(text);
    if (run.current !== ownRun) return;
    // Freed before the problem is looked at, so that the player can correct the code and try
    // again.
    run.current = null;
    welcomeOfferActions.setValidating(false);
    if (problem) {
      setError(problem);
      return;
    }
    // Not waited for: the sheet closes while the code is being applied. Spaces around the code are
    // dropped only here, as the check got the text as typed.
    void applyPromo(text.trim(), 'manual', never);
    settlePromo();
    flowActions.closeOverlay();
  };

  return (
    <SheetOverlay
      open
      ctaInline={false}
      dataQa="registration-promo-code"
      accessibilityLabel="Enter promo code"
      onOpenChange={() => flowActions.closeOverlay()}
      content={{
        primaryCta: 'Apply',
        primaryButton: {
          testID: 'registration-promo-code-apply',
          status: isChecking ? 'pending' : undefined,
          onPress: () => void apply(),
        },
      }}
    >
      {/* The ring of a focused field is drawn outside of it, where the scrolling sheet cuts it off. */}
      <View className="pb-2xs">
        <TextField
          autoFocus
          label="Enter promo code"
          labelTextSize="md-bold"
          testID="registration-promo-code-input"
          autoCapitalize="characters"
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          enterKeyHint="go"
          maxLength={PROMO_CODE_MAX_LENGTH}
          value={text}
          onChange={(next) => {
            setText(next);
            // The message was about the earlier text, so the first change removes it.
            setError(undefined);
          }}
          onSubmitEditing={() => void apply()}
          {...(error ? { status: 'negative', statusMessage: error } : undefined)}
        />
      </View>
    </SheetOverlay>
  );
}
