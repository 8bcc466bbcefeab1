/*
 * Lets the player choose what pays for or raises a bet, and sees to the questions that have to
 * come first. A choice goes through `choose`, which holds it in `pending` if it conflicts with the
 * welcome offer, and then through `apply`, which changes the bet or moves on to another step.
 * Credits end in the numpad if there is one, otherwise in a modal. Only one of the dialogs is
 * rendered at a time, and the parent unmounts them all through `onClose`.
 */
import { applyBonus, applyFreebet, clearBonuses } from '@varantis/betslip-data';
import { trackBonusDrawerApply, trackBonusDrawerView } from '@varantis/betslip-data/analytics';
import { readBettingSession } from '@varantis/betslip-data/bets';
import { playerBonuses$ } from '@varantis/betslip-data/bonuses';
import type { Bet } from '@varantis/betslip-data/store';
import { cancelWelcomeOfferForBonus, checkWelcomeOfferConflict } from '@varantis/betslip-data/welcomeOffer';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { batch, useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { Heading } from '@varantis/ui/Typography';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useOptionalNumpadContext } from '../numpad/NumpadProvider';
import type { BetRef } from '../numpad/target';
import { BetWithRewardCreditsButton } from './BetWithRewardCreditsButton';
import { CancelWelcomeOfferModal } from '../welcomeOffer/CancelWelcomeOfferModal';
import { appliedOfferId, type Offer, offersOf, otherOffers } from './offers';
import { OfferRow } from './OfferRow';
import { RemoveBonusForRcModal } from './RemoveBonusForRcModal';
import { availableCredits, canStakeCredits } from './rewardCredits';
import { RewardCreditsModal } from './RewardCreditsModal';

interface OffersSheetProps {
  betRef: BetRef & { betType: 'straight' | 'parlay' | 'teaser' };
  bet: Bet;
  onClose: () => void;
}

/**
 * Looked up when an event is sent, not kept from an earlier render.
 */
const playerId = () => readBettingSession().externalId ?? '';

/** All that a bet can be paid or raised with besides cash. Each takes the place of the one before. */
export function OffersSheet({ betRef, bet, onClose }: OffersSheetProps) {
  const { betType, id } = betRef;
  const numpad = useOptionalNumpadContext();
  const isDesktop = useIsDesktopWeb();
  // A welcome offer question in `pending` is drawn ahead of any step.
  const [step, setStep] = useState<'offers' | 'removeBonus' | 'credits'>('offers');
  /** Waits for the player's word: it would take the welcome offer's place. */
  const [pending, setPending] = useState<Offer | 'rewardCredits'>();
  const available = useValue(() => availableCredits(betRef));
  // Credits already on the bet keep the row there, even if no more can be staked, so that they can
  // still be changed or cleared.
  const hasCredits = useValue(() => canStakeCredits(betRef)) || bet.rewardCreditsStakePerLine > 0;
  const offers = offersOf(bet);
  const others = otherOffers(offers, useValue(playerBonuses$));
  const appliedId = appliedOfferId(bet);
  // An effect event reads the current offers without being a dependency, so the view is reported
  // on mount and not again when the offers change.
  const reportView = useEffectEvent(() => trackBonusDrawerView({ bonusCount: offers.length, playerId: playerId() }));
  useEffect(() => reportView(), []);

  function choose(offer: Offer | 'rewardCredits') {
    // Without a conflict the offer is applied at once; otherwise nothing on the bet changes until
    // the modal is answered.
    if (checkWelcomeOfferConflict() === 'none') apply(offer);
    else setPending(offer);
  }

  function apply(offer: Offer | 'rewardCredits') {
    // The welcome offer makes room for them when they are staked.
    if (offer === 'rewardCredits') return appliedId ? setStep('removeBonus') : enterCredits();
    // From here on it is a bonus or a free bet, and the id reported is the campaign's or the
    // token's.
    const { id: bonusId, bonus, freebetToken } = offer;
    numpad?.dismiss();
    if (bonus) {
      // A free bet or credits take their stake with them: it must not become the player's cash.
      clearBonuses(id, betType);
      applyBonus(id, bonus, betType);
    } else if (freebetToken) applyFreebet(id, freebetToken, betType);
    // Before `onClose`, and only for bonuses and free bets: credits have returned by now.
    trackBonusDrawerApply({ bonusId, playerId: playerId() });
    onClose();
  }

  // Also the way to take off a free bet: the row of any applied offer calls it.
  function remove() {
    clearBonuses(id, betType);
    onClose();
  }

  function enterCredits() {
    // Keeps the sheet mounted, since the modal is one of its steps; with a numpad the sheet closes
    // instead and the typing goes on at the bet's wager.
    if (!numpad) return setStep('credits');
    numpad.onInputFocus({ ...betRef, field: 'wager' }, true);
    onClose();
  }

  if (pending) {
    return (
      <CancelWelcomeOfferModal
        open
        bonusType={pending === 'rewardCredits' ? pending : 'bonus'}
        onAction={(action) => {
          // Has to be cleared for what `apply` does next to show: as long as it is set, this modal
          // hides the steps "removeBonus" and "credits". After "keep" the list of offers is back.
          setPending(undefined);
          if (action === 'keep') return;
          // As one change, or the offer would find no bonus in its place and come back.
          batch(() => {
            if (pending !== 'rewardCredits') cancelWelcomeOfferForBonus();
            apply(pending);
          });
        }}
      />
    );
  }
  if (step === 'credits') return <RewardCreditsModal bet={betRef} available={available} onClose={onClose} />;
  if (step === 'removeBonus') {
    return (
      <RemoveBonusForRcModal
        open
        onNo={() => setStep('offers')}
        onYes={() => {
          // Before the credits are entered, so that they never meet the old bonus on the bet.
          clearBonuses(id, betType);
          enterCredits();
        }}
      />
    );
  }
  return (
    <Overlay
      open
      type={isDesktop ? 'modal' : 'half-sheet'}
      showClose
      textAlign="left"
      onOpenChange={(isOpen) => !isOpen && onClose()}
      content={{ title: 'Bonuses' }}
    >
      <View>
        {hasCredits ? (
          <BetWithRewardCreditsButton
            available={available}
            staked={bet.rewardCreditsStakePerLine}
            onPress={() => choose('rewardCredits')}
          />
        ) : null}
        {offers.map((offer) => (
          <OfferRow
            key={offer.id}
            offer={offer}
            isApplied={offer.id === appliedId}
            onApply={() => choose(offer)}
            onRemove={remove}
          />
        ))}
        {others.length > 0 ? (
          <Heading size="lg-bold" role="heading" aria-level={3} className="pt-md">
            ALL OTHER BONUSES
          </Heading>
        ) : null}
        {others.map((offer) => (
          <OfferRow key={offer.id} offer={offer} />
        ))}
      </View>
    </Overlay>
  );
}
