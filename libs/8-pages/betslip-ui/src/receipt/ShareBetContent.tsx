/*
 * Shows a preview card of a bet in a half-sheet and hands its message to the device's share
 * function or clipboard. The parent owns `open`, the bet and the ready message; the drawer keeps
 * just a note about the last attempt. `ShareCard` gets odds and amounts from
 * `deriveBetHistoryCardProps` and legs from `sharedLegs`, with a mark per leg for its result.
 * After a press on Share, the outcome decides whether the drawer reports, closes or stays open
 * with a note.
 */
import { BrandLogo, useBrandedAssets } from '@varantis/branded';
import type { BetHistoryCard } from '@varantis/betslip-data/bets';
import { brandName } from '@varantis/core-buildtime-config';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { shareText } from '@varantis/sportsbook-shared/sharing';
import { Overlay } from '@varantis/ui/Overlay';
import { useThemeVar } from '@varantis/ui/theme';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { deriveBetHistoryCardProps } from '../betCard/betHistory';
import { reportBetShared } from '../betCard/betReports';
import { type SharedLeg, sharedLegs } from './shareRecord';

/**
 * Works for open and settled bets alike: a leg without a result, as on a fresh receipt, falls
 * through to the plain dot at the end.
 */
function ResultMark({ result }: { result: SharedLeg['result'] }) {
  if (result === 'won' || result === 'lost') {
    return (
      <View
        className={`size-4 items-center justify-center rounded-full ${result === 'won' ? 'bg-[#16a34a]' : 'bg-[#dc2626]'}`}
      >
        <Icon name={result === 'won' ? 'icon_ui_checkmark' : 'icon_ui_x'} size={8} color="fg-inverse" />
      </View>
    );
  }
  if (result === 'void' || result === 'cancelled')
    return <Icon name="icon_ui_warning" size={12} color="status-alert" />;
  if (result === 'push') return <Icon name="icon_ui_warning" size={12} color="fg-subtle" />;
  return <View className="size-1.5 rounded-full bg-fg-primary" />;
}

/** The bet as a friend will see it. */
function ShareCard({ bet }: { bet: BetHistoryCard }) {
  const format = useValue(userPreferences$.oddsFormat);
  const { settled, odds, stake, paysLabel, payout } = deriveBetHistoryCardProps(bet, format);
  // Legs of a group inside a super parlay come back flattened, so the card can list them on one
  // level.
  const legs = sharedLegs(bet);
  const { LogoSVG } = useBrandedAssets();
  const onDark = useThemeVar('--color-fg-global-white');
  return (
    <View className="overflow-hidden rounded-lg border border-border-subtle">
      <View className="items-center bg-brand-vrn-pine px-md py-sm">
        <BrandLogo logoSvg={LogoSVG} width={140} height={24} primaryColor={onDark} accessibilityLabel={brandName} />
      </View>
      <View className="gap-sm bg-bg-layer-one p-md">
        <View className="flex-row items-start gap-sm">
          <View className="min-w-0 flex-1">
            <Heading size="lg-bold">{bet.betTitle ?? 'My bet'}</Heading>
            {bet.betSubtitle ? (
              <Body size="sm" color="fg-moderate">
                {bet.betSubtitle}
              </Body>
            ) : null}
          </View>
          {odds ? <Heading size="lg-bold">{odds}</Heading> : null}
        </View>
        {legs.map(({ id, text, eventName, result }) => (
          <View key={id} className="flex-row gap-xs">
            <View className="h-5 w-4 items-center justify-center">
              <ResultMark result={result} />
            </View>
            <View className="flex-1">
              <Body size="sm">{text}</Body>
              {eventName ? (
                <Body size="xs" color="fg-moderate">
                  {eventName}
                </Body>
              ) : null}
            </View>
          </View>
        ))}
        <View className="flex-row gap-xl border-t border-border-subtle pt-sm">
          {/* What a receipt left out is 0 in its record. Only a settled bet may really pay nothing. */}
          {bet.totalStake ? <Amount label="Wager" amount={stake} /> : null}
          {settled || bet.potentialReturns ? <Amount label={paysLabel} amount={payout} /> : null}
        </View>
      </View>
    </View>
  );
}

/**
 * Draws nothing for an undefined or empty amount, so callers needn't check what they pass on.
 */
function Amount({ label, amount }: { label: string; amount: string | undefined }) {
  if (!amount) return null;
  return (
    <View>
      <Body size="xs" color="fg-moderate">
        {label}
      </Body>
      <Body size="md-bold" className="tabular-nums">
        {amount}
      </Body>
    </View>
  );
}

interface ShareBetContentProps {
  open: boolean;
  /**
   * While this is null or undefined the sheet has no card, and a share isn't reported.
   */
  bet: BetHistoryCard | null | undefined;
  shareMessage: string;
  /** As reports name the place. */
  location: string;
  /**
   * Has to make `open` false, since the drawer doesn't hide itself.
   */
  onClose: () => void;
}

/** Shows a bet before it is shared. Receipts and My Bets open it with the link already made. */
export function ShareBetContent({ open, bet, shareMessage, location, onClose }: ShareBetContentProps) {
  const [note, setNote] = useState<string | null>(null);
  // On a receipt the drawer stays mounted between bets, so a note left here would show up again
  // with the next one.
  const close = () => {
    setNote(null);
    onClose();
  };
  async function share() {
    try {
      const outcome = await shareText(shareMessage);
      // 'copied' is reported as 'clipboard' and 'shared' as 'system'. A dismissed share sheet
      // counts as no share.
      if (bet && outcome !== 'dismissed') reportBetShared(bet, location, outcome === 'copied' ? 'clipboard' : 'system');
      // A finished share closes the drawer. After a copy it stays open, because the player still
      // has to paste the text and is told so; after a dismissal it stays open too, with any
      // earlier note removed.
      if (outcome === 'shared') close();
      setNote(outcome === 'copied' ? 'Copied. Paste it wherever you like.' : null);
    } catch {
      // A failure leaves the drawer open, so the note can be read and Share pressed again.
      setNote('Your device could not share the bet.');
    }
  }
  return (
    <Overlay
      open={open}
      onOpenChange={close}
      type="half-sheet"
      zIndex="top"
      content={{
        title: 'Share your bet',
        primaryCta: 'Share',
        primaryButton: { leftIcon: 'icon_ui_share', onPress: () => void share() },
      }}
    >
      {bet ? <ShareCard bet={bet} /> : null}
      <View role="status" accessibilityLiveRegion="polite">
        {note ? <Body size="sm">{note}</Body> : null}
      </View>
    </Overlay>
  );
}
