/*
 * Asks the player whether a held bonus should make way for a new one. Two kinds of conflict, each
 * with its fixed texts, are combined with two designs into four exported components. Each reads
 * its flag and the conflict's details from the opt-in store, and draws nothing unless both are
 * there. The buttons change no state here: they emit topics, and the dialog disappears once a
 * listener has changed the store.
 */
import { VogCtaButton } from '@varantis/casino-ui/badges';
import { CasinoPromoTileFlipper } from '@varantis/casino-ui/promoTile';
import { messageBus } from '@varantis/core-data-stream';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useListStorePromosSafe } from '../list/store';
import type { BonusConflictDetails } from '../records';
import { optInCancelAndReplace, optInDismissed } from '../topics';
import { findNewBonusPromo, findOldBonusPromo, resolveConflictCardData } from './conflictCards';
import { getOptInStore } from './store';

/**
 * Also serves the other opt-in dialogs, so that closing any of them sends the same topic.
 */
export const dismiss = () => void messageBus.emit(optInDismissed, {});

/**
 * Cancels nothing yet. The opt-in machine keeps these two ids and asks for a further confirmation,
 * which shows the amounts at stake.
 */
const replace = ({ oldBonus, newBonus }: BonusConflictDetails) =>
  void messageBus.emit(optInCancelAndReplace, {
    oldBonusInstanceId: oldBonus.bonusInstanceId,
    newBonusConfigurationId: newBonus.bonusConfigurationId,
  });

interface Conflict {
  details: BonusConflictDetails;
  title: string;
  /** Above the two bonuses. */
  rule?: string;
  /**
   * Stands in the middle of two sentences, after "Your" and after "cancel your", so it has to read
   * well in both.
   */
  heldName: string;
  wantedName: string;
  replaceText: string;
  /** Begins the names by which tests find the buttons and tiles. */
  id: 'deposit-limit' | 'lossback-overlap';
}

/** The bonus that the player holds and the one that they want: only one of the two can be had. */
const Question = ({ conflict, held, wanted }: { conflict: Conflict; held: ReactNode; wanted: ReactNode }) => (
  <>
    {conflict.rule && (
      <Body size="md" color="fg-default">
        {conflict.rule}
      </Body>
    )}
    <Body size="md-bold" color="fg-default">
      {`Your ${conflict.heldName}`}
    </Body>
    {held}
    <Body size="md-bold" color="fg-default">
      {conflict.wantedName}
    </Body>
    {wanted}
    <Body size="md" color="fg-default">
      {`Do you want to cancel your ${conflict.heldName}, and opt into the new bonus?`}
    </Body>
    <Body size="md-bold" color="fg-default">
      This action cannot be undone.
    </Body>
  </>
);

/**
 * Shared by both designs. `open` is fixed: the overlay is shown by being mounted, and it closes
 * when the store's flag makes the modal return null.
 */
const OVERLAY = {
  open: true,
  maxHeight: '90%',
  textAlign: 'left',
  ctaInline: false,
  // Covers the ways of closing that the overlay handles itself. They have to send the topic too,
  // or the store would go on saying that the dialog is shown.
  onOpenChange: (isOpen: boolean) => !isOpen && dismiss(),
} as const;

interface RevampedPromoCardProps {
  testId: string;
  /**
   * Picks just the fields that the old and the new bonus have in common, so that one card can draw
   * either.
   */
  bonusData: Pick<BonusConflictDetails['newBonus'], 'bannerImage' | 'cardData'>;
}

/** To be looked at: it neither turns over nor can be pressed. */
const RevampedPromoCard = ({ testId, bonusData: { bannerImage, cardData } }: RevampedPromoCardProps) => (
  <View className="items-center" style={{ pointerEvents: 'none' }}>
    <CasinoPromoTileFlipper
      testId={testId}
      frontProps={{
        bannerHeader: cardData?.bannerHeader ?? '',
        bannerTitle: cardData?.bannerTitle ?? '',
        bannerBackground: cardData?.bannerBackground ?? bannerImage,
        bannerTopImage: cardData?.bannerTopImage,
      }}
    />
  </View>
);

/**
 * Draws both bonuses as the tiles of the list, filling their card data from the list's promotions
 * where these are found.
 */
function RevampedConflict(conflict: Conflict) {
  const { details, id, title, replaceText } = conflict;
  const { oldBonus, newBonus } = details;
  const promos = useListStorePromosSafe();
  // Works on copies. `details` stays as it came, and `replace` takes the ids from it.
  const held = { ...oldBonus, cardData: resolveConflictCardData(oldBonus, findOldBonusPromo(promos, oldBonus)) };
  const wanted = { ...newBonus, cardData: resolveConflictCardData(newBonus, findNewBonusPromo(promos, newBonus)) };
  return (
    <Overlay {...OVERLAY} size="lg" maxWidth="95%" content={{ title }}>
      <View className="gap-xs">
        <Question
          conflict={conflict}
          held={<RevampedPromoCard testId={`${id}-old-promo`} bonusData={held} />}
          wanted={<RevampedPromoCard testId={`${id}-new-promo`} bonusData={wanted} />}
        />
        <VogCtaButton
          text={replaceText}
          testId={`casino-promos-opt-in-${id}-replace`}
          onPress={() => replace(details)}
        />
        <Pressable
          role="button"
          accessibilityLabel="Close"
          testID={`casino-promos-opt-in-${id}-dismiss`}
          className="min-h-11 items-center justify-center active:opacity-80"
          onPress={dismiss}
        >
          <Body size="md" color="fg-moderate">
            Close
          </Body>
        </Pressable>
      </View>
    </Overlay>
  );
}

/**
 * Without an image nothing is drawn, and the bonus is then told only by the name above it.
 */
const Banner = ({ uri, label }: { uri: string; label: string }) =>
  uri ? (
    <Image
      source={{ uri }}
      accessibilityLabel={label}
      alt={label}
      contentFit="cover"
      style={{ width: '100%', height: 105, borderRadius: 8 }}
    />
  ) : null;

/**
 * Draws the bonuses as plain banners and leaves the buttons to the overlay. Close takes the
 * primary slot and the replacement the secondary one, though their looks are the other way round.
 * The test names follow what a button does, so they are the same as in the other design.
 */
function LegacyConflict(conflict: Conflict) {
  const { details, id, title, replaceText } = conflict;
  return (
    <Overlay
      {...OVERLAY}
      size="sm"
      content={{
        title,
        primaryCta: 'Close',
        primaryButton: { type: 'minimal', onPress: dismiss },
        secondaryCta: replaceText,
        secondaryButton: { type: 'primary', onPress: () => replace(details) },
        ids: {
          ctas: {
            primary: { testID: `casino-promos-opt-in-${id}-dismiss` },
            secondary: { testID: `casino-promos-opt-in-${id}-replace` },
          },
        },
      }}
    >
      <View className="gap-md">
        <Question
          conflict={conflict}
          held={<Banner uri={details.oldBonus.bannerImage} label="Your active bonus banner" />}
          wanted={<Banner uri={details.newBonus.bannerImage} label="New bonus banner" />}
        />
      </View>
    </Overlay>
  );
}

/**
 * `as const` keeps the id a literal type. As a plain string it wouldn't fit the `id` of
 * `Conflict`.
 */
const DEPOSIT_LIMIT = {
  id: 'deposit-limit',
  title: 'You already have a deposit bonus',
  rule: 'You can only opt into 1 deposit bonus at a time',
  heldName: 'Active Bonus',
  wantedName: 'New Bonus',
  replaceText: 'Yes, Opt In and Deposit',
} as const;

/**
 * Has no title, because that depends on the error and is added by the modal. It has no rule
 * either, so `Question` leaves that paragraph out.
 */
const LOSSBACK_OVERLAP = {
  id: 'lossback-overlap',
  heldName: 'active bonus',
  wantedName: 'New bonus',
  replaceText: 'Yes, Opt In',
} as const;

/**
 * Called once per design when the module loads, never while rendering: a component made anew on
 * each render would be unmounted and mounted again each time. Both designs take the same props, so
 * the type of one stands for both.
 */
const depositLimitModal = (Design: typeof LegacyConflict) =>
  function DepositLimitModal() {
    const store = getOptInStore();
    const isOpen = store.useShowDepositLimitModal();
    const details = store.useBonusConflictDetails();
    // The details start as null and go back to null on a reset, so the flag alone isn't enough for
    // the types or for the drawing.
    return isOpen && details ? <Design {...DEPOSIT_LIMIT} details={details} /> : null;
  };

const lossbackOverlapModal = (Design: typeof LegacyConflict) =>
  function LossbackOverlapModal() {
    const store = getOptInStore();
    const isOpen = store.useShowLossbackOverlapModal();
    const details = store.useBonusConflictDetails();
    // Comes after all the hooks, since React needs them called in the same order on every render.
    if (!isOpen || !details) return null;
    // The message that came with the refusal goes before the fixed title.
    const title = details.errorMessage || 'You have an active bonus with overlapping games';
    return <Design {...LOSSBACK_OVERLAP} title={title} details={details} />;
  };

export const LegacyDepositLimitModal = depositLimitModal(LegacyConflict);
export const LegacyLossbackOverlapModal = lossbackOverlapModal(LegacyConflict);
export const RevampedDepositLimitModal = depositLimitModal(RevampedConflict);
export const RevampedLossbackOverlapModal = lossbackOverlapModal(RevampedConflict);
