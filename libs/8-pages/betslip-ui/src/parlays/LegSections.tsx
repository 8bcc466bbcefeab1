/*
 * Splits the legs of a parlay into sections by the groups in `betLegs`. LegSections first drops
 * the legs that are not included, then gives each same-game group a section of its own and pools
 * the legs of all standard groups in one section at the end. The sections draw a heading and leave
 * each leg to LegRow, telling it which parts the heading shows already. Just one row in all is
 * marked as last, so `isLast` is passed down and joined with the index.
 */
import type { ParlayModel } from '@varantis/betslip-data/store';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Price } from '@varantis/ui/sbk/Price';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { getOddsString, getDecimalOdds } from '@varantis/ui/sbk/Odds';
import { useStraight } from '../numpad/bets';
import { EventLine } from '../selection/EventLine';
import { LegRow } from './LegRow';
import { includedIds } from './parlayRules';

type Group = NonNullable<ParlayModel['betLegs']>[number];

interface SectionProps {
  group: Group;
  isFlex: boolean;
  /**
   * Whether no other section follows; the row must also be the last of its group.
   */
  isLast: boolean;
}

/** Several legs of one event, priced together. */
function SgpSection({ group, isFlex, isLast }: SectionProps) {
  const format = useValue(userPreferences$.oddsFormat);
  // One leg is enough to name the event, as the legs of such a group share it. The hook has to run
  // on each render, so a missing id gets a fallback, not a skipped call.
  const first = useStraight(group.legRefs[0] ?? '');
  // With flex on the parts have no prices of their own to show, neither here nor in the rows of
  // StraightsSection.
  const hasPrice = !isFlex && getDecimalOdds(group.price) > 0;
  return (
    <View>
      <View className="min-h-8 flex-row items-center gap-2xs border-t border-border-subtle px-sm pt-2xs">
        {isFlex ? null : <Icon name="icon_ui_sgp" size="sm" color="fg-primary" alt="Same game parlay" />}
        <Body size="sm" color="fg-moderate">{`(${group.legRefs.length})`}</Body>
        <View className="min-w-0 flex-1">{first ? <EventLine {...first} /> : null}</View>
        {hasPrice && group.price ? <Price value={getOddsString(group.price, format)} /> : null}
      </View>
      {group.legRefs.map((id, index) => (
        <LegRow
          key={id}
          selectionId={id}
          hasEvent={false}
          hasPrice={false}
          isLast={isLast && index === group.legRefs.length - 1}
        />
      ))}
    </View>
  );
}

/**
 * These legs may come from different events, so each row keeps its event, and its price unless
 * flex is on.
 */
function StraightsSection({ group, isFlex, isLast }: SectionProps) {
  return (
    <View>
      <View className="min-h-8 flex-row items-center gap-2xs border-t border-border-subtle px-sm pt-2xs">
        <Icon name="icon_ui_document" size="sm" color="fg-moderate" decorative />
        <Body size="sm" color="fg-moderate">{`(${group.legRefs.length}) Straights`}</Body>
      </View>
      {group.legRefs.map((id, index) => (
        <LegRow key={id} selectionId={id} hasPrice={!isFlex} isLast={isLast && index === group.legRefs.length - 1} />
      ))}
    </View>
  );
}

/** The legs of a super parlay: each same-game parlay in it, then the others together. */
export function LegSections({ parlay }: { parlay: ParlayModel }) {
  // `betLegs` may still name legs that are not included, so the `included` flag in `legs` decides.
  const included = new Set(includedIds(parlay));
  const isFlex = parlay.flex?.enabled === true;
  const groups = (parlay.betLegs ?? []).map((group) => ({
    ...group,
    legRefs: group.legRefs.filter((id) => included.has(id)),
  }));
  // Filtering can empty a group, which would leave a heading with "(0)". Take the groups [a, b],
  // standard [c] and [d], with d not included: a and b get a section, d's group goes, and c is the
  // only straight.
  const sameGame = groups.filter(({ type, legRefs }) => type !== 'standard' && legRefs.length > 0);
  // While this holds any leg, no same-game section is the last one. In the example above that
  // makes c's row the last of the card, not b's.
  const straights = groups.filter(({ type }) => type === 'standard').flatMap(({ legRefs }) => legRefs);
  return (
    <View>
      {sameGame.map((group, index) => (
        <SgpSection
          key={group.legRefs.join()}
          group={group}
          isFlex={isFlex}
          isLast={straights.length === 0 && index === sameGame.length - 1}
        />
      ))}
      {straights.length > 0 ? (
        <StraightsSection group={{ type: 'standard', legRefs: straights }} isFlex={isFlex} isLast />
      ) : null}
    </View>
  );
}
