/*
 * Draws a bet's legs as rows along a vertical rail, each with a result mark on the left and its
 * texts on the right. LegList puts plain legs and same-game groups into one sequence. A row with
 * legs of its own becomes a Group, which draws a second rail inside the row, and other rows go to
 * LegTexts. The odds format and the press handler pass unchanged through both levels.
 */
import type { BetHistoryCard, BetHistoryLeg, SuperParlayGroup, TitleIcon } from '@varantis/betslip-data/bets';
import type { OddsFormat } from '@varantis/sportsbook-shared';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { AvatarSBK } from '@varantis/ui/sbk/TeamAvatar';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getOddsString } from '@varantis/ui/sbk/Odds';

import { ExpandableText } from './ExpandableText';
import { ResultBullet } from './LegResult';
import { MarketStatTracker } from './MarketStatTracker';

interface LegRowProps {
  /**
   * Together with hasWinReduction this travels to ResultBullet through the rest props, so a prop
   * added here and not taken out by LegRow ends up there too.
   */
  result?: BetHistoryLeg['result'];
  /**
   * The first row leaves the rail above its mark uncoloured and the last row the one below. The
   * segments keep their size, so the marks stay in line, and a single leg, being both, has no
   * visible rail.
   */
  isFirst: boolean;
  isLast: boolean;
  /** The leg no longer counts. */
  isOut?: boolean;
  hasWinReduction?: boolean;
  children: ReactNode;
}

/** A leg on the rail that joins all of a bet's. */
const LegRow = ({ isFirst, isLast, isOut, children, ...mark }: LegRowProps) => (
  <View className="flex-row gap-sm">
    <View className="w-[14px] items-center">
      <View className={`h-4 w-px ${isFirst ? '' : 'bg-fg-minimal'}`} />
      <ResultBullet {...mark} />
      <View className={`w-px flex-1 ${isLast ? '' : 'bg-fg-minimal'}`} />
    </View>
    <View className={`flex-1 py-xs ${isOut ? 'opacity-50' : ''}`}>{children}</View>
  </View>
);

export type OnLegPress = (sportId: string, eventId: string) => void;

/**
 * What one leg needs. The containers take the same props without the leg and hand them down as
 * they are.
 */
interface LegProps {
  leg: BetHistoryLeg;
  oddsFormat: OddsFormat;
  /** Opens the leg's event. */
  onLegPress?: OnLegPress;
}

/**
 * A subtitle such as "Spread | Bulls at Nets" is shown as "Spread · Bulls at Nets". Blank parts
 * drop out, and without a subtitle the joined text is empty, for which ExpandableText draws
 * nothing. The tracker gets the line that was selected, or the main line if that is null or
 * undefined, so a selected line of 0 still counts.
 */
function LegTexts({ leg, oddsFormat, onLegPress }: LegProps) {
  const { title, subtitle, price, selectionMetadata, eventMetadata, result } = leg;
  // Without event metadata both ids are undefined, which also rules out the link below.
  const { sportId, eventId } = eventMetadata ?? {};
  // A match that is over has no page any more.
  const canOpen = onLegPress && sportId && eventId && (!result || result === 'open');
  const name = title || 'Selection';
  return (
    <View className="gap-2xs">
      <View className="flex-row justify-between gap-xs">
        <Body size="sm-bold" className="flex-1">
          {name}
        </Body>
        {price && <Body size="sm-bold">{getOddsString(price, oddsFormat)}</Body>}
      </View>
      <ExpandableText
        text={(subtitle ?? '')
          .split('|')
          .map((part) => part.trim())
          .filter(Boolean)
          .join(' · ')}
      />
      <MarketStatTracker
        marketLine={selectionMetadata?.selectedLine ?? selectionMetadata?.mainLine}
        marketId={selectionMetadata?.marketId}
        selectionId={selectionMetadata?.selectionId}
        selectionType={selectionMetadata?.selectionType}
        result={result}
      />
      {canOpen && (
        <Pressable
          role="button"
          aria-label={`Open ${eventMetadata?.eventName ?? 'the event'}`}
          hitSlop={12}
          className="flex-row items-center gap-2xs self-start"
          onPress={() => onLegPress(sportId, eventId)}
        >
          <Body size="xs-bold" color="fg-primary">
            View Event
          </Body>
          <Icon name="icon_ui_chevron_right" size="xs" color="fg-primary" />
        </Pressable>
      )}
    </View>
  );
}

const GROUP_ICONS: Partial<Record<TitleIcon['type'], string>> = { sgp: 'icon_ui_sgp', parlay: 'icon_ui_parlay' };

/**
 * A named team gets its avatar and a known kind of group its badge. A team icon without a name has
 * no entry in GROUP_ICONS, so nothing is drawn for it.
 */
function GroupIcon({ icon, eventMetadata }: Pick<SuperParlayGroup, 'icon' | 'eventMetadata'>) {
  if (icon?.type === 'team' && icon.teamName) {
    const { sportId, competitionType } = eventMetadata ?? {};
    return (
      <AvatarSBK
        size="xl"
        team={icon.teamName}
        sport={sportId ?? undefined}
        competitionType={competitionType ?? undefined}
      />
    );
  }
  const name = icon && GROUP_ICONS[icon.type];
  return name ? (
    <View className="rounded-sm bg-bg-primary px-2xs py-2xs">
      <Icon name={name} size="sm" color="fg-inverse" />
    </View>
  ) : null;
}

/**
 * Fades the row's content only. The mark on the rail stays at full strength.
 */
const isOut = ({ result }: Pick<BetHistoryLeg, 'result'>) => result === 'void' || result === 'cancelled';

/**
 * First and last are counted within the group, so its rail starts and ends with its own legs and
 * not with those of the bet.
 */
const Group = ({ group, ...shared }: { group: SuperParlayGroup } & Omit<LegProps, 'leg'>) => (
  <View>
    <View className="flex-row items-center gap-xs">
      <GroupIcon icon={group.icon} eventMetadata={group.eventMetadata} />
      <View className="flex-1">
        <Body size="sm-bold">{group.title || 'Same Game Parlay'}</Body>
        {group.subtitle ? (
          <Body size="xs" color="fg-moderate">
            {group.subtitle}
          </Body>
        ) : null}
      </View>
    </View>
    {group.parlayLegs?.map((leg, index, legs) => (
      <LegRow
        key={leg.selectionMetadata?.selectionId ?? index}
        result={leg.result}
        hasWinReduction={Boolean(leg.winReduction)}
        isFirst={index === 0}
        isLast={index === legs.length - 1}
        isOut={isOut(leg)}
      >
        <LegTexts leg={leg} {...shared} />
      </LegRow>
    ))}
  </View>
);

/** The legs of a bet, one under the other. */
export function LegList({
  parlayLegs,
  superParlayLegs,
  ...shared
}: Pick<BetHistoryCard, 'parlayLegs' | 'superParlayLegs'> & Omit<LegProps, 'leg'>) {
  // Typed as groups so that plain legs and groups fit one array and parlayLegs can be read on
  // both.
  const groups: SuperParlayGroup[] = superParlayLegs ?? [];
  // Plain legs come before groups, and the rail runs through both: two legs and one group make
  // three rows, of which the group is last. A group with no legs, or an empty list of them, is
  // drawn as a leg itself.
  const rows: SuperParlayGroup[] = [...(parlayLegs ?? []), ...groups];
  return (
    <View>
      {rows.map((row, index) => (
        <LegRow
          key={row.selectionMetadata?.selectionId ?? index}
          result={row.result}
          hasWinReduction={Boolean(row.winReduction)}
          isFirst={index === 0}
          isLast={index === rows.length - 1}
          isOut={isOut(row)}
        >
          {row.parlayLegs?.length ? (
            <Group group={row} {...shared} />
          ) : (
            <LegTexts leg={row as BetHistoryLeg} {...shared} />
          )}
        </LegRow>
      ))}
    </View>
  );
}
