import { CARD_HEIGHT, CasinoPromoTileFlipper } from '@varantis/casino-ui/promoTile';
import { messageBus } from '@varantis/core-data-stream';
import { useCasinoUnifiedDesignFlag } from '@varantis/feature-flags';
import { formatCurrency } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { useEffect, useId } from 'react';
import { View } from 'react-native';

import { PromoCancelConfirmOverlay, PromoGenericErrorOverlay, PromoNotCancellableOverlay } from '../dialogs';
import type { BonusConflictDetails, PromoCardData } from '../records';
import { optInCancelAndReplace, optInCancelConfirmed, optInDismissed } from '../topics';
import { getOptInStore } from './store';

const dismiss = () => void messageBus.emit(optInDismissed, {});

/** Two tiles and the question about them fit on a phone. */
const TILE_SCALE = 0.7;

interface BonusProps {
  heading: string;
  bonus: { bannerImage: string; cardData?: PromoCardData };
  label: string;
}

function Bonus({ heading, bonus: { bannerImage, cardData }, label }: BonusProps) {
  const hasTile = useCasinoUnifiedDesignFlag() && cardData !== undefined;
  return (
    <View className="gap-xs">
      <Body size="md-bold" color="fg-default">
        {heading}
      </Body>
      {hasTile && (
        <View
          className="items-center"
          style={{ height: TILE_SCALE * CARD_HEIGHT, marginTop: 14, pointerEvents: 'none' }}
        >
          <View style={{ transform: [{ scale: TILE_SCALE }], transformOrigin: 'top' }}>
            <CasinoPromoTileFlipper frontProps={cardData} />
          </View>
        </View>
      )}
      {!hasTile && !!bannerImage && (
        <Image
          source={{ uri: bannerImage }}
          accessibilityLabel={label}
          alt={label}
          contentFit="cover"
          style={{ width: '100%', height: 105, borderRadius: 8 }}
        />
      )}
    </View>
  );
}

interface ConflictOverlayProps {
  details: BonusConflictDetails;
  title: string;
  /** Above the two bonuses. */
  rule?: string;
  heldName: string;
  wantedName: string;
  replaceText: string;
  testID: string;
}

/** The bonus that the player holds and the one that they want: only one of the two can be had. */
const ConflictOverlay = ({
  details: { oldBonus, newBonus },
  title,
  rule,
  heldName,
  wantedName,
  replaceText,
  testID,
}: ConflictOverlayProps) => (
  <Overlay
    open
    size="sm"
    maxHeight="90%"
    textAlign="left"
    ctaInline={false}
    onOpenChange={(isOpen) => !isOpen && dismiss()}
    content={{
      title,
      primaryCta: 'Close',
      primaryButton: { type: 'minimal', onPress: dismiss },
      secondaryCta: replaceText,
      secondaryButton: {
        type: 'primary',
        onPress: () =>
          messageBus.emit(optInCancelAndReplace, {
            oldBonusInstanceId: oldBonus.bonusInstanceId,
            newBonusConfigurationId: newBonus.bonusConfigurationId,
          }),
      },
      ids: { ctas: { primary: { testID: `${testID}-dismiss` }, secondary: { testID: `${testID}-replace` } } },
    }}
  >
    <View className="gap-md">
      {rule && (
        <Body size="md" color="fg-default">
          {rule}
        </Body>
      )}
      <Bonus heading={`Your ${heldName}`} bonus={oldBonus} label="Your active bonus banner" />
      <Bonus heading={wantedName} bonus={newBonus} label="New bonus banner" />
      <Body size="md" color="fg-default">
        {`Do you want to cancel your ${heldName}, and opt into the new bonus?`}
      </Body>
      <Body size="md-bold" color="fg-default">
        This action cannot be undone.
      </Body>
    </View>
  </Overlay>
);

export function LegacyDepositLimitModal() {
  const store = getOptInStore();
  const isOpen = store.useShowDepositLimitModal();
  const details = store.useBonusConflictDetails();
  if (!isOpen || !details) return null;
  return (
    <ConflictOverlay
      details={details}
      title="You already have a deposit bonus"
      rule="You can only opt into 1 deposit bonus at a time"
      heldName="Active Bonus"
      wantedName="New Bonus"
      replaceText="Yes, Opt In and Deposit"
      testID="casino-promos-opt-in-deposit-limit"
    />
  );
}

export function LossbackOverlapModal() {
  const store = getOptInStore();
  const isOpen = store.useShowLossbackOverlapModal();
  const details = store.useBonusConflictDetails();
  if (!isOpen || !details) return null;
  return (
    <ConflictOverlay
      details={details}
      title={details.errorMessage || 'You have an active bonus with overlapping games'}
      heldName="active bonus"
      wantedName="New bonus"
      replaceText="Yes, Opt In"
      testID="casino-promos-opt-in-lossback-overlap"
    />
  );
}

function CancelConfirmModal() {
  const store = getOptInStore();
  const forfeited = store.useForfeitedAmount();
  const returned = store.useReturnedAmount();
  const isOptingIn = store.useIsOptingIn();
  if (!store.useShowCancelConfirmModal()) return null;
  return (
    <PromoCancelConfirmOverlay
      forfeitedAmount={formatCurrency(forfeited)}
      returnedAmount={formatCurrency(returned)}
      onConfirm={() => messageBus.emit(optInCancelConfirmed, {})}
      onDismiss={dismiss}
      confirmDisabled={isOptingIn}
    />
  );
}

function NotCancellableModal() {
  const store = getOptInStore();
  const gameName = store.useNotCancellableGameName();
  return store.useShowNotCancellableModal() ? (
    <PromoNotCancellableOverlay gameName={gameName} onDismiss={dismiss} />
  ) : null;
}

function CancelOptinErrorModal() {
  const store = getOptInStore();
  const isUnanswered = store.useIsUnanswered();
  return store.useShowCancelOptinErrorModal() ? (
    <PromoGenericErrorOverlay isUnanswered={isUnanswered} onDismiss={dismiss} />
  ) : null;
}

/** For You stays open under the list, each with such a root. Both would draw the same question. */
const roots$ = observable<string[]>([]);

/** An opt-in has no page: only what has to be asked or told. */
export function OptInRoot() {
  const id = useId();
  useEffect(() => {
    roots$.set([...roots$.peek(), id]);
    return () => roots$.set(roots$.peek().filter((root) => root !== id));
  }, [id]);
  const isNewest = useValue(() => roots$.get().at(-1) === id);
  if (!isNewest) return null;
  return (
    <>
      <LegacyDepositLimitModal />
      <LossbackOverlapModal />
      <CancelConfirmModal />
      <NotCancellableModal />
      <CancelOptinErrorModal />
    </>
  );
}
