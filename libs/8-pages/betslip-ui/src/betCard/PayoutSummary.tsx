/*
 * Lists what a bet costs and pays as label and value rows, followed by the bands of a flex bet,
 * notices and pending credits. rowsOf decides which rows exist and in what order, and the row
 * components only draw them. A bet with settledBetData shows its actual payout, any other its
 * potential one. The only state is whether the explanation of the credits is open.
 */
import type { BetHistoryCard, FlexPayoutBand } from '@varantis/betslip-data/bets';
import { getSettings } from '@varantis/core-buildtime-config';
import { openUrl } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Divider } from '@varantis/ui/Divider';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import {
  betTypeLabel,
  formatBoostPercentage,
  formatPreBoostReturns,
  formatTaxItems,
  isSettled,
  money,
  type PayoutRow,
  showBonusDisclaimerText,
} from './betHistory';

/**
 * Two kinds of striking out meet here. strikethroughValue is an older amount shown beside the
 * current one, while strikethroughRow crosses out the label and value of the row itself.
 */
const PayoutSummaryRow = ({ label, value, strikethroughValue, strikethroughRow }: PayoutRow) => {
  const [color, line] = strikethroughRow ? ['fg-subtle', 'line-through'] : ['fg-moderate', ''];
  return (
    <View className="flex-row items-center justify-between gap-sm">
      <Body size="sm" color={strikethroughRow ? 'fg-subtle' : undefined} className={line}>
        {`${label}:`}
      </Body>
      <View className="flex-row gap-2xs">
        {strikethroughValue ? (
          <Body size="sm" color="fg-subtle" className="line-through">
            {strikethroughValue}
          </Body>
        ) : null}
        <Body size="sm-bold" color={color} className={line}>
          {value}
        </Body>
      </View>
    </View>
  );
};

/** "5 of 6" names a band better than its place does. */
function bandId({ bandDescription }: FlexPayoutBand, index: number, isInactive: boolean): string {
  // "5 of 6" gives won "5" and legs "6", and so the id "bets-flex-band-5-of-6", or
  // "settled-flex-band-inactive-5-of-6" for a band that is struck out. When nothing matches, the
  // empty array leaves both undefined.
  const [, won, legs] = /(\d+)\s*of\s*(\d+)/i.exec(bandDescription ?? '') ?? [];
  // Without numbers in the text only the position tells bands apart, and the id does not show
  // whether the band is inactive.
  if (won === undefined) return `bets-flex-band-${index}`;
  return `${isInactive ? 'settled-flex-band-inactive' : 'bets-flex-band'}-${won}-of-${legs}`;
}

function FlexBandRow({ bet, band, index }: { bet: BetHistoryCard; band: FlexPayoutBand; index: number }) {
  // The band's own style decides this, not the state of the bet, so a single list can mix active
  // and struck bands.
  const isInactive = band.style === 'strikethrough';
  const look = isInactive ? ({ color: 'fg-subtle', className: 'line-through' } as const) : {};
  return (
    <View testID={bandId(band, index, isInactive)} className="flex-row justify-between gap-sm">
      <Body size="sm-bold" {...look}>
        {band.bandDescription}
      </Body>
      <Body size="sm-bold" {...look}>
        {money(band.potentialReturns, bet)}
      </Body>
    </View>
  );
}

/**
 * The status picks the colours and the icon is chosen apart from it, so a caller has to pass a
 * pair that fits.
 */
interface StatusBannerProps {
  status: 'info' | 'alert';
  icon: string;
  children: ReactNode;
}

/**
 * Keyed by status. A status added to the props needs an entry here, for both the box and the icon.
 */
const BANNERS = {
  info: { box: 'border-status-informational bg-status-informational-minimal', icon: 'status-informational-strong' },
  alert: { box: 'border-status-alert bg-status-alert-minimal', icon: 'status-alert-strong' },
};

const StatusBanner = ({ status, icon, children }: StatusBannerProps) => (
  <View className={`flex-row items-center gap-xs rounded-md border p-xs ${BANNERS[status].box}`}>
    <Icon name={icon} size="md" color={BANNERS[status].icon} />
    <Body size="xs" color="fg-moderate" className="flex-1">
      {children}
    </Body>
  </View>
);

/**
 * The defaults apply to undefined but not to null, which is why PayoutSummary turns null into
 * undefined first. With 500 reward credits and no tier credits the text reads "500 Reward Credits
 * | 0 Tier Credits".
 */
function RewardsCreditsRow({ rewardCredits = 0, tierCredits = 0 }: { rewardCredits?: number; tierCredits?: number }) {
  const [isExplained, setIsExplained] = useState(false);
  // Serves both the overlay's own change event and the button. It ignores what the overlay reports
  // and closes in either case, since opening happens only through the question mark.
  const close = () => setIsExplained(false);
  return (
    <View className="flex-row items-center justify-between">
      <View>
        <View className="flex-row items-center gap-2xs">
          <Body size="xs">Pending Earned:</Body>
          <Pressable role="button" aria-label="Pending credits info" hitSlop={14} onPress={() => setIsExplained(true)}>
            <Icon name="icon_ui_question_outline" size="sm" />
          </Pressable>
        </View>
        <Body size="xs-bold">{`${rewardCredits} Reward Credits | ${tierCredits} Tier Credits`}</Body>
      </View>
      <Icon name="brand_vrn_rewards" size="2xl" />
      <Overlay open={isExplained} showClose onOpenChange={close} accessibilityLabel="Pending credits">
        <View className="items-center gap-md p-md">
          <Heading size="lg">PENDING CREDITS</Heading>
          <View className="w-16">
            <Divider />
          </View>
          <Body size="md" className="text-center">
            It may take up to 24 hours for Rewards Credits and Tier Credits to appear in your account following bet
            settlement.
          </Body>
          <Body size="md" className="text-center">
            Only cash wagers are eligible to earn Rewards Credits and Tier Credits.
          </Body>
          <Button fluid text="Got It" accessibilityLabel="Got it, dismiss" onPress={close} />
          <Link onPress={() => void openUrl(`${getSettings().mainWebOrigin}/myrewards/exchange`)}>Visit our FAQs</Link>
        </View>
      </Overlay>
    </View>
  );
}

/**
 * Each optional row is spread from an array of one or none, so a missing amount leaves no empty
 * row and the order stays fixed: bet type, wager, boost, taxes, payout.
 */
function rowsOf(bet: BetHistoryCard): PayoutRow[] {
  const { profitBoost, settledBetData: settled } = bet;
  const wager = money(bet.totalStake, bet);
  // Without a profit boost the falsy value passes through and the row is left out.
  const boost = profitBoost && formatBoostPercentage(profitBoost);
  // The presence of settledBetData, not the size of the payout, picks the amount, so a payout of 0
  // never falls back to the potential returns. The same test picks the label, and keeps the amount
  // before the boost off settled bets.
  const returns = money(settled ? settled.payout : bet.potentialReturns, bet);
  return [
    { label: 'Bet Type', value: betTypeLabel(bet) },
    ...(wager ? [{ label: 'Wager', value: wager }] : []),
    ...(boost ? [{ label: 'Profit Boost', value: boost }] : []),
    ...formatTaxItems(bet),
    ...(returns
      ? [
          {
            label: settled ? 'Total Payout' : 'Total Potential Payout',
            value: returns,
            strikethroughValue: settled ? undefined : formatPreBoostReturns(bet),
          },
        ]
      : []),
  ];
}

/** What the bet pays, and what it earns besides. */
export function PayoutSummary({ bet }: { bet: BetHistoryCard }) {
  // One kind of credit is enough to show the row, and zero counts as none. Once the bet is settled
  // the row goes away, even if the amounts are still on the bet.
  const earnsCredits = !isSettled(bet) && Boolean(bet.pendingRewardCredits || bet.pendingTierCredits);
  return (
    <View className="gap-xs">
      {rowsOf(bet).map((row) => (
        <PayoutSummaryRow key={row.label} {...row} />
      ))}
      {bet.payoutBands?.map((band, index) => (
        <FlexBandRow key={band.bandDescription ?? index} bet={bet} band={band} index={index} />
      ))}
      {showBonusDisclaimerText(bet) && (
        <StatusBanner status="info" icon="icon_ui_info">
          The stake of a Bonus Bet is not part of the payout.
        </StatusBanner>
      )}
      {bet.settledBetData?.showVoidedAdjustmentMessage && (
        <StatusBanner status="alert" icon="icon_ui_warning">
          A leg was voided, so the payout was worked out without it.
        </StatusBanner>
      )}
      {earnsCredits && (
        <RewardsCreditsRow
          rewardCredits={bet.pendingRewardCredits ?? undefined}
          tierCredits={bet.pendingTierCredits ?? undefined}
        />
      )}
    </View>
  );
}
