/*
 * Draws the parts of a placed bet's card: backdrop, result, title, wager and payout, reference
 * line and two notices. Amounts and odds come in as finished text, while the result, the place and
 * the time of the bet are turned into text here through betHistory. Nothing is fetched or stored:
 * whether the details are expanded, and what copying an id does, is up to the parent through props
 * and callbacks. Colours follow the theme's mode, except in the backdrop, which sets a dark theme
 * for its children, and in the fixed gold of a win.
 */
import type { BetStatus, TitleIcon } from '@varantis/betslip-data/bets';
import { betCardLogoIcon, vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { isEventHomeFirst } from '@varantis/sportsbook-shared/liveScores';
import { TEAM_COLOR_CENTER_FADE } from '@varantis/sportsbook-shared/teams';
import { Background } from '@varantis/ui/Background';
import { Badge } from '@varantis/ui/Badge';
import { Icon, type IconProps } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Price } from '@varantis/ui/sbk/Price';
import { AvatarSBK } from '@varantis/ui/sbk/TeamAvatar';
import { useTeamColors } from '@varantis/ui/sbk/Teams';
import { resolveRawColor, type ThemeKey, useVUITheme, VUITheme } from '@varantis/ui/theme';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { FlexTagView } from '../flex';
import { abbreviateLocation, formatPlacedAt, resultLabel } from './betHistory';

// The rows of a bet's card. They take texts that are ready to show, and leave out what is absent.

export const WIN_GRADIENT_COLORS = ['#9A6E1A', '#F0D060', '#C9943A', '#F5E48C'];
/**
 * Copied before reversing, since reverse works in place and would also turn round the exported
 * array for its other users.
 */
const WIN_BADGE_GRADIENT_COLORS = [...WIN_GRADIENT_COLORS].reverse();
const WIN_BORDER_COLOR = '#9A6E1A';

/**
 * Title icons drawn as a small chip. A type without an entry here is handled by the later cases of
 * TitleIconView.
 */
const CHIP_ICONS: Partial<Record<TitleIcon['type'], { name: string; size: IconProps['size'] }>> = {
  sgp: { name: 'icon_ui_sgp', size: 'sm' },
  parlay: { name: 'icon_ui_parlay', size: 'sm' },
  superparlay: { name: 'icon_ui_super_parlay_string', size: 'sm' },
};

interface TitleIconViewProps {
  icon?: TitleIcon | null;
  sportId?: string | null;
  competitionType?: string | null;
  /**
   * Serves only to make the test id of the boost icon unique among cards.
   */
  betId: string;
}

/**
 * Tries the chip types first, then a team's avatar, a boost and a flex tag. With no icon, or a
 * type none of them takes, it draws nothing and the title moves to the left edge.
 */
function TitleIconView({ icon, sportId, competitionType, betId }: TitleIconViewProps) {
  const chip = icon && CHIP_ICONS[icon.type];
  if (chip) {
    return (
      <View className="items-center justify-center rounded-sm bg-bg-primary px-2xs py-2xs shadow-md">
        <Icon {...chip} color="fg-inverse" />
      </View>
    );
  }
  // A team icon without a name matches none of the later cases either and ends as null, so no
  // avatar without a team is drawn.
  if (icon?.type === 'team' && icon.teamName) {
    return (
      <AvatarSBK
        size="xl"
        team={icon.teamName}
        sport={sportId ?? undefined}
        competitionType={competitionType ?? undefined}
      />
    );
  }
  if (icon?.type === 'boost') {
    return (
      <View testID={`bets-boost-logo-${betId}`}>
        <Icon name="icon_ui_boost" size="md" color="fg-primary" />
      </View>
    );
  }
  return icon?.type === 'flex' ? <FlexTagView size="sm" /> : null;
}

/**
 * Draws nothing without a type, so callers may pass an optional one unchecked. Both
 * "tiered-profit-boost" and "tiered_profit_boost" get the escalator icon, and other types get the
 * plain boost icon.
 */
export function BoostIcon({ boostType, size = 'sm' }: { boostType?: string; size?: IconProps['size'] }) {
  if (!boostType) return null;
  // Receipts write it with hyphens, the history with underscores.
  const isTiered = boostType.replaceAll('-', '_') === 'tiered_profit_boost';
  return (
    <Icon
      name={isTiered ? 'icon_ui_parlay_escalator' : 'icon_ui_boost'}
      size={size}
      color="highlight-five"
      alt="Boosted"
    />
  );
}

/**
 * The icon goes by titleIcon here, because TitleRow gathers the remaining props under the name
 * icon and spreads them into TitleIconView.
 */
interface TitleRowProps extends Omit<TitleIconViewProps, 'icon'> {
  titleIcon?: TitleIcon | null;
  selectionName?: string;
  marketName?: string;
  odds?: string;
}

/**
 * Title and market share the flexible middle column, so long names wrap to two lines and leave the
 * odds their room. The odds belong to a bet already placed, hence a price without indicators or
 * animation.
 */
export const TitleRow = ({ titleIcon, selectionName, marketName, odds, ...icon }: TitleRowProps) => (
  <View className="flex-row items-center gap-xs">
    <TitleIconView icon={titleIcon} {...icon} />
    <View className="flex-1">
      {/* The line that was bet on stands at its end. */}
      <Heading size="sm" numberOfLines={2}>
        {selectionName ?? 'Selection'}
      </Heading>
      {marketName ? (
        <Body size="xs" color="fg-moderate" numberOfLines={2}>
          {marketName}
        </Body>
      ) : null}
    </View>
    {odds ? <Price value={odds} type="odds" size="md" hideIndicators animation={false} /> : null}
  </View>
);

/**
 * Texts for one row. Without a stake or a payout the label above it goes too, so no caption stands
 * over an empty space.
 */
interface WagerSummaryRowProps {
  stake?: string;
  paysLabel: string;
  payout?: string;
  /** Before a profit boost. */
  paysStrikethrough?: string;
  /**
   * Has an effect only together with paysStrikethrough, as the boost icon stands beside the
   * struck-out amount.
   */
  boostType?: string;
  isBonus: boolean;
  rewardCreditsUsed?: string;
  isExpanded: boolean;
  onToggleExpand: () => void;
  betId: string;
}

/**
 * Takes the whole row's props as Partial so that WagerSummaryRow can spread its own. It doesn't
 * check for a stake itself; the caller renders it only when there is one.
 */
function Stake({ stake, isBonus, rewardCreditsUsed, betId }: Partial<WagerSummaryRowProps>) {
  // Comes before the credits, so a bonus bet shows its stake alone in a frame. The caption in
  // WagerSummaryRow gives isBonus the same precedence, and the two have to agree.
  if (isBonus) {
    return (
      <View className="self-start rounded-xs border border-fg-primary-strong px-2xs">
        <Body size="sm-bold">{stake}</Body>
      </View>
    );
  }
  // Compares finished texts, which works as long as both are formatted alike. Credits of "$5.00"
  // on a stake of "$5.00" show one amount, while "$2.00" on "$5.00" shows "$2.00 | $5.00".
  const isSplit = rewardCreditsUsed && rewardCreditsUsed !== stake;
  return (
    <Body size="sm-bold" testID={rewardCreditsUsed && `bets-rewards-credits-${betId}`}>
      {isSplit ? `${rewardCreditsUsed} | ${stake}` : stake}
    </Body>
  );
}

/**
 * Lays out stake, payout and the expand button. When there is no payout an empty flexible view
 * takes its place, which keeps the button at the right edge. The button only calls onToggleExpand;
 * its chevron and label change when the parent passes a new isExpanded.
 */
export function WagerSummaryRow(props: WagerSummaryRowProps) {
  const { stake, paysLabel, payout, paysStrikethrough, boostType, isBonus, rewardCreditsUsed, betId } = props;
  const { isExpanded, onToggleExpand } = props;
  const creditsLabel = rewardCreditsUsed ? 'Credits Used' : 'Wager';
  return (
    <View className="flex-row items-center gap-lg">
      {stake ? (
        <View>
          <Body size="xs" color="fg-moderate">
            {isBonus ? 'Bonus Bet' : creditsLabel}
          </Body>
          <Stake {...props} />
        </View>
      ) : null}
      {payout ? (
        <View className="flex-1">
          <Body size="xs" color="fg-moderate">
            {paysLabel}
          </Body>
          <View className="flex-row items-center gap-2xs">
            {paysStrikethrough ? (
              <>
                <Body size="sm" color="fg-subtle" className="line-through">
                  {paysStrikethrough}
                </Body>
                <BoostIcon boostType={boostType} />
              </>
            ) : null}
            <Body
              size="sm-bold"
              color="fg-primary"
              testID={paysStrikethrough ? `bets-profit-boost-value-${betId}` : undefined}
            >
              {payout}
            </Body>
          </View>
        </View>
      ) : (
        <View className="flex-1" />
      )}
      <Pressable
        role="button"
        aria-label={isExpanded ? 'Collapse details' : 'Expand details'}
        aria-expanded={isExpanded}
        hitSlop={10}
        className="size-6 items-center justify-center rounded-full bg-bg-layer-three"
        onPress={onToggleExpand}
      >
        <Icon name={isExpanded ? 'ui_chevron_up' : 'ui_chevron_down'} size="sm" />
      </Pressable>
    </View>
  );
}

/**
 * Results shown as a framed tag, with the colour of their text. Each colour used here needs its
 * border class in OUTLINES, or the tag's className would contain the word "undefined"; the
 * string-keyed type doesn't catch that.
 */
const OUTLINED: Partial<Record<BetStatus, string>> = { lost: 'fg-default', void: 'fg-subtle', push: 'fg-subtle' };
const OUTLINES: Readonly<Record<string, string>> = {
  'fg-default': 'border-fg-default',
  'fg-subtle': 'border-fg-subtle',
};

/**
 * Chooses the look by result: gold for a win, a frame for lost, void and push, a filled grey tag
 * for a cash-out. The rest, such as cancelled or pending, reach the subtle badge at the end, so a
 * new status shows up without a change here.
 */
function ResultTag({ result }: { result: BetStatus }) {
  const text = resultLabel(result);
  if (result === 'won') {
    return (
      <Badge
        text={text}
        shape="square"
        size="xs"
        gradient={{ colors: WIN_BADGE_GRADIENT_COLORS, direction: 'diagonal' }}
        borderColor={WIN_BORDER_COLOR}
        fgColor="#1A1A1A"
      />
    );
  }
  const color = OUTLINED[result];
  if (color) {
    return (
      <View className={`rounded-xs border px-xs ${OUTLINES[color]}`}>
        <Body size="xs-bold" color={color}>
          {text}
        </Body>
      </View>
    );
  }
  // The status exists in two spellings, and both must look the same.
  if (result === 'cashedOut' || result === 'cashed out') {
    return (
      <View className="rounded-xs bg-bg-layer-three px-xs">
        <Body size="xs-bold" color="fg-moderate">
          {text}
        </Body>
      </View>
    );
  }
  return <Badge text={text} shape="square" size="xs" type="subtle" />;
}

/**
 * The tag needs both props: a settled bet whose result is absent shows the logo alone.
 */
export function ResultRow({ settled, result }: { settled: boolean; result?: BetStatus }) {
  const { mode } = useVUITheme();
  return (
    <View className="flex-row items-center justify-between">
      <Icon name={`${betCardLogoIcon}_on${mode === 'dark' ? 'Dark' : 'Light'}`} size="4xl" />
      {settled && result ? <ResultTag result={result} /> : null}
    </View>
  );
}

/**
 * The names may all be absent, in which case both ends take the brand colour.
 */
interface TeamBackdropProps {
  eventName?: string | null;
  awayTeam?: string | null;
  homeTeam?: string | null;
  competitionType?: string | null;
  children: ReactNode;
}

/** Dark in every theme, with the teams' colours at its ends. A bet on several matches has the brand's. */
export function TeamBackdrop({ eventName, awayTeam, homeTeam, competitionType, children }: TeamBackdropProps) {
  // Without a competition type no lookup options are passed, rather than a list holding an empty
  // entry.
  const lookup = competitionType ? { limitTo: [competitionType] } : undefined;
  // Both hooks run on every render, also for a bet without teams, because hooks must not be called
  // conditionally. Only the first colour of each team is used.
  const [away] = useTeamColors(awayTeam, lookup).colors;
  const [home] = useTeamColors(homeTeam, lookup).colors;
  // As in the score below it.
  const [first, second] = isEventHomeFirst(eventName) ? [home, away] : [away, home];
  // Stands in for each side separately, so one team with a known colour keeps it while the other
  // end gets the brand's.
  const brand = resolveRawColor('brand-vrn-pine', '#173432', vuiForceDarkTheme as ThemeKey);
  return (
    <Background
      primaryColor={first ?? brand}
      secondaryColor={second ?? brand}
      gradient="horizontal"
      colorMode="both"
      colorType="dark"
      fades={TEAM_COLOR_CENTER_FADE}
      className="rounded-t-lg px-sm py-2xs"
    >
      <VUITheme theme={vuiForceDarkTheme as ThemeKey}>{children}</VUITheme>
    </Background>
  );
}

interface RefRowProps {
  id: string;
  placedAt?: string | null;
  universe?: string | null;
  retailVenueName?: string | null;
  /**
   * Receives the full id, although the row may cut it to one line on screen.
   */
  onCopyId: (id: string) => void;
}

/**
 * The venue gets a line of its own above the id, while time and place stand at the right. The id
 * may shrink, so a long one is cut before it pushes them out.
 */
export function RefRow({ id, placedAt, universe, retailVenueName, onCopyId }: RefRowProps) {
  // An empty text here drops the pin together with the location.
  const location = abbreviateLocation(universe);
  return (
    <View className="gap-2xs border-t border-fg-minimal pt-xs">
      {retailVenueName ? (
        <Body size="xs" color="fg-moderate">
          {`Placed At ${retailVenueName}`}
        </Body>
      ) : null}
      <View className="flex-row items-center justify-between gap-sm">
        <Pressable
          role="button"
          aria-label="Copy bet ID"
          hitSlop={12}
          className="shrink flex-row items-center gap-2xs"
          onPress={() => onCopyId(id)}
        >
          <Icon name="ui_copy" size={12} color="fg-moderate" />
          <Body size="xs" color="fg-moderate" numberOfLines={1} className="shrink">
            {id}
          </Body>
        </Pressable>
        <View className="flex-row items-center gap-2xs">
          {placedAt ? (
            <Body size="xs" color="fg-moderate">
              {formatPlacedAt(placedAt)}
            </Body>
          ) : null}
          {location ? (
            <>
              <Icon name="icon_ui_pin" size={12} color="fg-moderate" />
              <Body size="xs" color="fg-moderate">
                {location}
              </Body>
            </>
          ) : null}
        </View>
      </View>
    </View>
  );
}

/**
 * Doesn't decide whether protection applies; whoever renders it does. The text takes the remaining
 * width, so a long message wraps beside the icon.
 */
export const InjuryProtectionBanner = ({ message }: { message: string }) => (
  <View className="flex-row items-center gap-xs rounded-md border border-status-informational bg-status-informational-minimal p-xs">
    <Icon name="icon_ui_injury_protection" size="md" color="highlight-five" />
    <Body size="xs" color="fg-moderate" className="flex-1">
      {message}
    </Body>
  </View>
);

/**
 * The const assertion keeps each entry a pair, matching the two gradient locations below.
 */
const BADGE_COLORS = { light: ['#EBF5FF', '#C4F0CE'], dark: ['#222B57', '#41745C'] } as const;

/**
 * The gradient runs from left to right, and its first colour stays plain up to 0.35: on a badge
 * 100 wide, the blend starts at 35 and ends at 100. The outer view clips it to the rounded border.
 */
export function BetResetBadge({ campaignName }: { campaignName: string }) {
  const { mode } = useVUITheme();
  return (
    <View
      testID="bet-reset-badge"
      aria-label={`Bet Reset: ${campaignName}`}
      className="self-start overflow-hidden rounded-full border-[0.5px] border-fg-primary"
    >
      <LinearGradient
        colors={BADGE_COLORS[mode === 'dark' ? 'dark' : 'light']}
        locations={[0.35, 1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={{ flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8, paddingVertical: 2 }}
      >
        <Icon name="icon_ui_bet_reset" size="sm" />
        <Body size="xs-bold">{campaignName}</Body>
      </LinearGradient>
    </View>
  );
}
