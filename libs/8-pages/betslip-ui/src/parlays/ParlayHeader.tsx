/*
 * Draws the head of a parlay card: remove button, badge, title, winning rule, price and offers.
 * What it shows turns on two questions, whether flex is on and whether this is a same-game parlay.
 * Flex swaps the badge, the rule and the price; a same-game parlay with a known event gets an
 * extra line for it. Title, removal and cash-out all go by the included legs, so legs that are
 * left out neither count nor get removed.
 */
import type { ParlayModel, StraightModel } from '@varantis/betslip-data/store';
import { isSGP, isSuperParlay, removeSelections } from '@varantis/betslip-data';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { FlexTagView } from '../flex/FlexTagView';
import { PARLAY_HEADER_GRADIENT } from '../flex/gradients';
import { isPlainCashBet, useCanCashOutAll } from '../numpad/bets';
import { OffersButton } from '../offers/OffersButton';
import { EventLine } from '../selection/EventLine';
import { PriceColumn } from '../selection/PriceColumn';
import { RemoveButton } from '../selection/RemoveButton';
import { includedIds, parlayTitle } from './parlayRules';

/**
 * Flex is asked first, so a same-game parlay with flex on wears the flex tag and not its own icon.
 */
function Badge({ parlay }: { parlay: ParlayModel }) {
  if (parlay.flex?.enabled) {
    return <FlexTagView size="sm" gradient={PARLAY_HEADER_GRADIENT} bettable={parlay.flex.bettable} />;
  }
  if (isSGP(parlay)) return <Icon name="icon_ui_sgp" size="sm" color="fg-primary-strong" decorative />;
  return (
    <View className="size-5 items-center justify-center rounded-sm bg-bg-primary-strong">
      <Icon
        name={isSuperParlay(parlay) ? 'icon_ui_super-parlay' : 'icon_ui_parlay'}
        size="xs"
        color="fg-inverse"
        decorative
      />
    </View>
  );
}

/**
 * Without flex, a parlay or super parlay says that all must win, and a same-game parlay says
 * nothing. With flex on the minimum is named instead, such as "At least 2 bets must win", or no
 * rule at all where there is none.
 */
function Rule({ parlay }: { parlay: ParlayModel }) {
  const { flex } = parlay;
  // Read from the first group of the flex bet only.
  const minWinLegs = flex?.enabled ? flex.betLegs[0]?.minWinLegs : undefined;
  return (
    <>
      {!isSGP(parlay) && !flex?.enabled ? (
        <Body size="sm" numberOfLines={2}>
          All Bets Below Must Win
        </Body>
      ) : null}
      {minWinLegs ? (
        <Body size="sm" color="fg-moderate" numberOfLines={1}>{`At least ${minWinLegs} bets must win`}</Body>
      ) : null}
    </>
  );
}

/** `event` is that of a same-game parlay. */
export function ParlayHeader({ parlay, event }: { parlay: ParlayModel; event?: StraightModel }) {
  const { id, flex } = parlay;
  const title = parlayTitle(parlay);
  const isFlex = flex?.enabled === true;
  // Every included leg has to allow it. What the bet itself does to cash-out goes to PriceColumn
  // apart, as `losesCashout`, so that the label can be hidden and still hold its place.
  const cashoutEligible = useCanCashOutAll(includedIds(parlay));
  // Made once and placed in one of two spots: at the end of the event line if there is one, else
  // below the price.
  const offers = <OffersButton betRef={{ betType: 'parlay', id }} bet={parlay} betName={title} />;
  // The caller passes an event for any kind of parlay, so its presence alone is not enough.
  const hasEvent = isSGP(parlay) && event !== undefined;
  return (
    <View className="flex-row gap-xs">
      <RemoveButton name={title} isUrgent={parlay.isSuspended} onPress={() => removeSelections(includedIds(parlay))} />
      <View className="min-w-0 flex-1">
        <View className="flex-row gap-xs">
          <View className="min-w-0 flex-1">
            <View className="min-h-6 flex-row items-center gap-2xs">
              <Badge parlay={parlay} />
              <Body size="md-bold" numberOfLines={2} className="shrink">
                {title}
              </Body>
            </View>
            <Rule parlay={parlay} />
          </View>
          <View className="min-w-18 items-end gap-2xs">
            <PriceColumn
              id={id}
              size="lg"
              odds={isFlex ? flex.price : parlay.odds}
              isSuspended={parlay.isSuspended}
              isStill={isFlex}
              cashoutEligible={cashoutEligible}
              losesCashout={!isPlainCashBet(parlay)}
            />
            {hasEvent ? null : offers}
          </View>
        </View>
        {hasEvent ? (
          <EventLine {...event}>
            <View className="min-h-5 min-w-18 items-end">{offers}</View>
          </EventLine>
        ) : null}
      </View>
    </View>
  );
}
