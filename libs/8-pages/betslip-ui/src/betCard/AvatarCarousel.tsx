/*
 * Draws the legs of a bet as a row of avatars with name, detail and result mark. flattenLegs turns
 * plain legs and grouped ones into one list, and AvatarCarousel gives an item to each entry. A
 * press on an item calls the same onPress without saying which leg it was.
 */
import type { BetHistoryCard, BetHistoryLeg } from '@varantis/betslip-data/bets';
import { Carousel } from '@varantis/ui/Carousel';
import { Pressable } from '@varantis/ui/Pressable';
import { getTeamInfo, useWithTeams } from '@varantis/ui/sbk/Teams';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { shortMatchName } from '../selection/teamNames';
import { LegAvatar } from './LegAvatar';
import { LegResultMark } from './LegResult';

type Legs = Pick<BetHistoryCard, 'parlayLegs' | 'superParlayLegs'>;

/** Every selection of a bet. A group without legs of its own is one itself. */
export function flattenLegs({ parlayLegs, superParlayLegs }: Legs): BetHistoryLeg[] {
  // Plain legs come first, then the groups in order. Two plain legs, a group of three and a group
  // without legs give six entries; the last is the group itself, its icon moved to titleIcon,
  // where legName and the avatar look for it.
  return [
    ...(parlayLegs ?? []),
    ...(superParlayLegs ?? []).flatMap(({ parlayLegs: inner, icon, ...group }) =>
      inner?.length ? inner : { ...group, titleIcon: icon },
    ),
  ];
}

export function legName({ titleIcon, eventMetadata, title }: BetHistoryLeg): string {
  const team = titleIcon?.teamName;
  const limit = eventMetadata?.competitionType || eventMetadata?.sportId;
  // The search within the competition or sport comes first, since a team name alone may fit
  // several leagues. If it finds nothing, the search runs again without the limit.
  const found = team && ((limit && getTeamInfo(team, { limitTo: [limit] })) || getTeamInfo(team));
  return (found && found.shortName) || title || 'Selection';
}

interface CarouselItemProps {
  leg: BetHistoryLeg;
  /** Off where one match stands above all legs. */
  hasMatch: boolean;
  onPress: () => void;
}

function CarouselItem({ leg, hasMatch, onPress }: CarouselItemProps) {
  // The lookup runs inside useWithTeams, because the name depends on team data and not on the leg
  // alone.
  const name = useWithTeams(() => legName(leg));
  const match = useWithTeams(() => (hasMatch && leg.eventMetadata ? shortMatchName(leg.eventMetadata) : ''));
  // Keeps the part before the first bar: "Spread | Tulsa Twisters at Portland Axemen" leaves
  // "Spread", trimmed below. A missing subtitle gives an empty detail and no second line.
  const [detail = ''] = (leg.subtitle ?? '').split('|');
  return (
    <View className="w-20 items-center gap-2xs pt-2xs">
      <View>
        <LegAvatar leg={leg} size="3xl" />
        <View className="absolute -right-1 -top-1">
          <LegResultMark result={leg.result} hasWinReduction={Boolean(leg.winReduction)} size={16} />
        </View>
      </View>
      <Body size="xs" numberOfLines={2} className="text-center">
        {name}
        {detail.trim() ? `\n${detail.trim()}` : ''}
      </Body>
      {match ? (
        <Body size="xs" color="fg-moderate" numberOfLines={1}>
          {match}
        </Body>
      ) : null}
      {/* Above the texts, not around them: a screen reader would not say which leg it is, nor how it ended. */}
      <Pressable className="absolute inset-0" role="button" aria-label="View leg details" onPress={onPress} />
    </View>
  );
}

/** The legs of a bet at a glance. */
export function AvatarCarousel({ onPress, ...legs }: Legs & { onPress: () => void }) {
  const flat = flattenLegs(legs);
  if (flat.length === 0) return null;
  // With one event for all legs the match line would repeat itself under every avatar. Legs
  // without an event share the value undefined, which counts as one more match beside a real one.
  const hasMatches = new Set(flat.map(({ eventMetadata }) => eventMetadata?.eventId)).size > 1;
  return (
    <Carousel draggable showControls="none" itemSpacing={4} itemsDescription="Legs">
      {flat.map((leg, index) => (
        <CarouselItem
          key={leg.selectionMetadata?.selectionId ?? index}
          leg={leg}
          hasMatch={hasMatches}
          onPress={onPress}
        />
      ))}
    </Carousel>
  );
}
