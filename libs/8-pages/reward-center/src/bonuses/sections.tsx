/*
 * Draws the header and the text sections of a bonus's detail sheet. Section gives the dividing
 * line, the title and the test ids, and the smaller components return bare lines that carry no
 * title of their own. Most of these turn their data into strings first and let Line give them one
 * look. What is expanded in the list of events is the only state kept here; the rest follows from
 * the props, the window and the clock.
 */
import { resolveCurrency, dollarSign } from '@varantis/core-jurisdiction';
import { ACCOUNT_MODAL_HOST } from '@varantis/modal-shell';
import { platformNow } from '@varantis/platform';
import {
  type BoostRung,
  type EligibleEventGroup,
  resolveSportIcon,
  type TransformedBonus,
} from '@varantis/reward-center-data/bonuses';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { formatAmericanOdds } from '@varantis/ui/sbk/Odds';
import { Body } from '@varantis/ui/Typography';
import { type ReactNode, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { BonusBackdrop, BonusLabel, BonusLogos, ExpiryBadge } from './pieces';

/**
 * Up to this many events stand without a button; the sixth brings it.
 */
const SHOWN_AT_FIRST = 5;

const Line = ({ children }: { children: ReactNode }) => (
  <Body size="sm" color="fg-moderate">
    {children}
  </Body>
);

/**
 * Makes a title fit for a test id: "Max. Wager (USD)" becomes "max-wager-usd-" after the first
 * replacement, and the second takes the hyphen off the end. A title without Latin letters or
 * digits leaves an empty string.
 */
const idOf = (title: string) =>
  title
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-+|-+$/g, '');

export function Section({ title, children }: { title: string; children: ReactNode }) {
  // The title's own id is built on this one, so new wording in a title changes both.
  const testID = `bonus-detail-modal-section-${idOf(title)}`;
  return (
    <View testID={testID} accessibilityLabel={title}>
      <View className="mb-sm h-px bg-bg-layer-two" />
      <View className="gap-xs">
        <Body size="sm-bold" testID={`${testID}-title`}>
          {title}
        </Body>
        {children}
      </View>
    </View>
  );
}

export function BonusDetailHeader({ bonus }: { bonus: TransformedBonus }) {
  // Both hooks run whichever width is used, since React needs the same hooks at each render.
  const isDesktopWeb = useIsDesktopWeb();
  const window = useWindowDimensions();
  // A desktop shows the sheet in a box.
  const width = isDesktopWeb ? ACCOUNT_MODAL_HOST.width : window.width;
  return (
    <BonusBackdrop bonus={bonus} width={width} bordered={false} testID="bonus-detail-header-backdrop">
      {/* Clear of the sheet's round corner. */}
      <View className="absolute left-2 top-2 z-10">
        <ExpiryBadge expiresAt={bonus.expiresAt} testID="bonus-detail-header-expiry-badge" />
      </View>
      <View className="flex-1 justify-center gap-sm px-md py-lg" testID="bonus-detail-header-content">
        <BonusLogos bonus={bonus} iconSize={48} gap="md" testID="bonus-detail-header-logos" />
        <BonusLabel
          bonus={bonus}
          textStyle="heading-md-bold"
          centered
          fixedHeight={false}
          testID="bonus-detail-header-label"
        />
      </View>
    </BonusBackdrop>
  );
}

/** In the device's time zone, whose name is part of it. */
function describeEnd(expiresAt: string): { date: string; time: string; isToday: boolean } | undefined {
  const end = new Date(expiresAt);
  // A text that is no date gives NaN here. Returning undefined lets ExpiryText draw nothing, where
  // the lines below would put NaN into the date.
  if (Number.isNaN(end.getTime())) return undefined;
  // Compares calendar days, not a span of 24 hours: at 23:50, an end at 00:30 is forty minutes
  // away but not today. An end earlier on the same day still counts as today.
  const isToday = end.toDateString() === new Date(platformNow()).toDateString();
  // getMonth counts from 0, so the fifth of March gives 2 + 1 and starts with "3/5/".
  const date = isToday ? 'Today' : `${end.getMonth() + 1}/${end.getDate()}/${end.getFullYear()}`;
  const time = end.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit', timeZoneName: 'short' });
  return { date, time, isToday };
}

export function ExpiryText({ expiresAt }: { expiresAt: string }) {
  const end = describeEnd(expiresAt);
  // Has to come before the destructuring, which would throw on undefined.
  if (!end) return null;
  const { date, time, isToday } = end;
  return (
    <Body
      testID="bonus-detail-modal-expiry-text"
      size={isToday ? 'sm-bold' : 'sm'}
      color={isToday ? 'status-negative' : 'fg-moderate'}
    >
      Expires {date} at {time}
    </Body>
  );
}

/**
 * Each text is also its React key, so the texts of one list have to differ from each other.
 */
const Lines = ({ texts }: { texts: readonly string[] }) => texts.map((text) => <Line key={text}>{text}</Line>);

export const EligibleMarketsSection = ({ marketGroupings }: { marketGroupings: readonly string[] }) => (
  <Lines texts={marketGroupings} />
);

export const BetTypesSection = ({ betTypeNames }: { betTypeNames: readonly string[] }) => (
  <Lines texts={betTypeNames} />
);

export function EligibleEventsSection({ eligibleEvents }: { eligibleEvents: readonly EligibleEventGroup[] }) {
  const [isExpanded, setIsExpanded] = useState(false);
  // Flattens the groups so that the limit counts events, not sports: groups of two and four events
  // make six rows, of which five show at first. Each row keeps its sportId for the icon, and a
  // group without events leaves no row.
  const rows = eligibleEvents.flatMap(({ sportId, events }) => events.map((name) => ({ sportId, name })));
  // Stands below useState, so the hook runs even when there is nothing to draw.
  if (rows.length === 0) return null;
  return (
    <>
      {(isExpanded ? rows : rows.slice(0, SHOWN_AT_FIRST)).map(({ sportId, name }, index) => (
        <View key={`${name} ${index}`} className="flex-row items-center gap-xs">
          <View className="size-4 overflow-hidden">
            <Icon name={resolveSportIcon(sportId)} size={16} color="fg-moderate" decorative />
          </View>
          <Line>{name}</Line>
        </View>
      ))}
      {rows.length > SHOWN_AT_FIRST && (
        <Pressable
          role="button"
          aria-expanded={isExpanded}
          hitSlop={12}
          className="self-start active:opacity-70"
          onPress={() => setIsExpanded(!isExpanded)}
        >
          <Body size="sm-bold" color="fg-text-link">
            {isExpanded ? 'View Less' : 'View More'}
          </Body>
        </Pressable>
      )}
    </>
  );
}

/** "25% for 3+ legs" */
export const describeRung = ({ legs, operator, percent }: BoostRung): string =>
  `${percent}% for ${legs}${operator === '>=' ? '+' : ''} ${legs === 1 ? 'leg' : 'legs'}`;

/**
 * Keeps the order of the ladder as it comes. A rung of exactly 2 legs at 10 percent reads "10% for
 * 2 legs", without the plus.
 */
export const BoostLadderSection = ({ boostLadder }: { boostLadder: readonly BoostRung[] }) => (
  <Lines texts={boostLadder.map(describeRung)} />
);

export const MinimumOddsSection = ({ odds, isPerLeg }: { odds: number; isPerLeg: boolean }) => (
  <>
    <Line>
      {formatAmericanOdds(odds)}
      {isPerLeg ? ' per leg' : ''}
    </Line>
    <Body size="xs" color="fg-subtle">
      *Qualifying odds e.g. {formatAmericanOdds(odds + 50)}, {formatAmericanOdds(odds + 100)}
    </Body>
  </>
);

/**
 * Takes whole cents: 2550 becomes 25.50 and 100000 becomes 1000.00, with two decimals and no
 * separator for thousands. The sign goes before the number and the currency after it, both looked
 * up at each call.
 */
export function formatMaxWager(cents: number): string {
  return `${dollarSign()}${(cents / 100).toFixed(2)} ${resolveCurrency()}`;
}

export const MaxWagerSection = ({ maxStakeCents }: { maxStakeCents: number }) => (
  <Line>{formatMaxWager(maxStakeCents)}</Line>
);

/**
 * Shown as the plain number, without the division by 100 or the currency that a wager gets.
 */
export const MaxCreditsSection = ({ max }: { max: number }) => <Line>{String(max)}</Line>;
