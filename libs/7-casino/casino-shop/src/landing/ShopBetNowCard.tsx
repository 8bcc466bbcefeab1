/*
 * Shows how far the member's credits go towards a sports bet, with links to more information and
 * to the home page. Balance and permission both come from the landing store, which other code
 * fills. Below the minimum, the amounts give way to a notice and the bet button is disabled.
 */
import { formatCentsAsCurrency } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { operatorPage } from '@varantis/reward-center-data/routes';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Card } from '@varantis/ui/Card';
import { router } from 'expo-router';
import { View } from 'react-native';

import { BetslipArtwork } from '../artwork/BetslipArtwork';
import { canRedeemBetNow$, landing$ } from './landingStore';

const Caption = ({ children }: { children: string }) => (
  <Body size="xs" color="fg-moderate" className="uppercase">
    {children}
  </Body>
);

/** Credits can pay for sports bets too. */
export function ShopBetNowCard() {
  // An unknown balance (null) counts as 0, which gives the same card as too few credits. One
  // credit is treated as one cent: 2,500 credits go to the currency formatter as 2,500 cents,
  // which is 25 dollars.
  const balance = useValue(landing$.rewardCreditBalance) ?? 0;
  // The limit is LEAST_CREDITS in the store, while the notice below spells out 100 as text, so the
  // two must change together. With 99 credits the notice shows; with 100 the amounts do.
  const canRedeem = useValue(canRedeemBetNow$);
  return (
    <Card rounded="lg" noPad showBorder={false} accessibilityLabel="Apply Reward Credits to a wager">
      <BetslipArtwork aspectRatio={559 / 218} />
      <View className="gap-sm p-md">
        <Body size="sm-bold">Apply your Reward Credits directly to a wager right from your betslip.</Body>
        {canRedeem ? (
          <View className="gap-2xs">
            <Caption>Redeem up to</Caption>
            <View className="flex-row items-baseline gap-xs">
              <Body size="xl-bold">{balance.toLocaleString('en-US')}</Body>
              <Caption>For</Caption>
              <Body size="xl-bold">{formatCentsAsCurrency(balance)}</Body>
            </View>
          </View>
        ) : (
          <Caption>Minimum of 100 Reward Credits Required</Caption>
        )}
        <View className="flex-row gap-sm">
          <Button
            className="flex-1"
            type="tertiary"
            size="sm"
            text="Learn More"
            accessibilityLabel="Learn more about applying Reward Credits to wagers"
            onPress={() => void openUrl(operatorPage('/myrewards/exchange'), { browser: 'system' })}
          />
          <Button
            className="flex-1"
            type="primary"
            size="sm"
            text="Bet Now"
            accessibilityLabel="Go to home page to place a bet"
            disabled={!canRedeem}
            onPress={() => router.navigate(ROUTES.HOME.path())}
          />
        </View>
      </View>
    </Card>
  );
}
