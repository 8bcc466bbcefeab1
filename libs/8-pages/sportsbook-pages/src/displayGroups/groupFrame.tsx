/*
 * Supplies the frame that the group blocks share: the rounded card, the title row, the tab bar,
 * and placeholders for the title row and the events. It keeps no state of its own; loading and
 * live flags, the active tab and the handlers come in as props. The title row and its placeholder
 * use the same row classes, so nothing below moves when the title arrives.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { SKELETON_NAV_ITEMS } from '@varantis/sportsbook-shared/teams';
import { Badge } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Nav, type NavProps } from '@varantis/ui/Nav';
import { MarketTemplateSkeleton } from '@varantis/ui/sbk/MarketTemplateSkeleton';
import { VUIImage } from '@varantis/ui/sbk/TeamImage';
import { Skeleton } from '@varantis/ui/Skeleton';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { Typography } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

const EVENT_DISPLAY_GROUP_WRAPPER_CLASSES = 'bg-bg-default rounded-md';
const EVENT_DISPLAY_GROUP_WRAPPER_STYLES = { margin: 6 } as const;

/** For market groups, which bring a frame of their own, inside a card. */
export const UNFRAMED = 'rounded-none border-0';

/**
 * Clipping the overflow keeps square-edged content, such as the market groups drawn with UNFRAMED,
 * inside the card's rounded corners.
 */
export const GroupCard = ({ testID, children }: { testID?: string; children?: ReactNode }) => (
  <View
    testID={testID}
    className={`${EVENT_DISPLAY_GROUP_WRAPPER_CLASSES} overflow-hidden`}
    style={EVENT_DISPLAY_GROUP_WRAPPER_STYLES}
  >
    {children}
  </View>
);

/**
 * The fixed height is what keeps the header and its skeleton equally tall. Change it here, not in
 * one of them.
 */
const HEADER_ROW = 'h-12 flex-row items-center gap-xs px-sm';

export const EventDisplayGroupHeaderSkeleton = () => (
  <View className={HEADER_ROW}>
    <Skeleton width={24} height={24} rounded="sm" />
    <Skeleton width={120} height={16} rounded="sm" />
    <Skeleton width={72} height={28} rounded="full" className="ml-auto" />
  </View>
);

/**
 * The index will do as a key because placeholders have no identity and don't change order. A count
 * of 3 gives keys 0 to 2; a count of 0 draws nothing.
 */
export const EventSkeletons = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => (
    <View key={index} className="border-t border-border-subtle">
      <MarketTemplateSkeleton type="sixpack" />
    </View>
  ));

interface HeaderProps {
  title?: string;
  iconId?: string;
  isLoading?: boolean;
  /** One of the group's events is in play. */
  isLive?: boolean;
  /**
   * Left out, there is no "View All" button.
   */
  onViewAll?: () => void;
}

export function EventDisplayGroupHeader({ title, iconId, isLoading = false, isLive, onViewAll }: HeaderProps) {
  // Loading wins over everything else, even a title that has already been passed.
  if (isLoading) return <EventDisplayGroupHeaderSkeleton />;
  // The icon has a boundary within the header's, so a failing icon doesn't cost the title. An icon
  // id containing "###" is drawn as an image, any other as a named icon. The title is the part
  // that shrinks, so a long one wraps to two lines before it is cut and doesn't push out the badge
  // or the button.
  return (
    <ComponentErrorBoundary context="EventDisplayGroupHeader" fallback={null}>
      <View testID="event-display-group-header" className={HEADER_ROW}>
        {!!iconId && (
          <ComponentErrorBoundary context="EventDisplayGroupHeader-Icon" fallback={null}>
            <View aria-hidden>
              {iconId.includes('###') ? (
                <VUIImage name={iconId} size={24} color="fg-default" />
              ) : (
                <Icon name={iconId} size={24} color="fg-default" decorative />
              )}
            </View>
          </ComponentErrorBoundary>
        )}
        <View className="min-w-0 flex-1 flex-row items-center gap-xs">
          <Typography
            testID="event-display-group-header-title"
            variant="heading"
            size="md-bold"
            accessibilityRole="header"
            aria-level={2}
            numberOfLines={2}
            className="shrink uppercase"
          >
            {title}
          </Typography>
          {isLive && (
            <Badge
              testID="event-display-group-live"
              text="LIVE"
              status="alert"
              type="subtle"
              shape="square"
              size="xs"
              className="self-center"
            />
          )}
        </View>
        {onViewAll && (
          <Button
            testID="event-display-group-header-view-all"
            text="View All"
            size="xs"
            type="primary"
            variant="pill"
            className="self-center"
            accessibilityLabel={`View all ${title}`}
            onPress={() => onViewAll()}
          />
        )}
      </View>
    </ComponentErrorBoundary>
  );
}

/**
 * The Nav props a caller may set. They are passed on after the defaults and so replace them.
 */
type NavSettings = 'onActiveItem' | 'activateItem' | 'size' | 'variant' | 'type' | 'className' | 'showBottomBorder';

interface GroupNavProps extends Pick<NavProps, NavSettings | 'items' | 'testID' | 'mode'> {
  isLoading?: boolean;
  forceDarkTheme?: boolean;
}

export function EventDisplayGroupNav({ items, isLoading, testID, forceDarkTheme, ...settings }: GroupNavProps) {
  // While loading, an empty list is expected and placeholder tabs take its place; afterwards it
  // means that the group has no tabs and needs no bar.
  if (items.length === 0 && !isLoading) return null;
  // The caller's settings are spread last: a size of "sm" beats the "xs" above it. A setting
  // passed explicitly as undefined also overrides its default, so leave it out instead.
  const bar = (
    <Nav
      id={testID}
      items={isLoading ? SKELETON_NAV_ITEMS : items}
      skeleton={isLoading}
      followSelected
      variant="pill"
      type="minimal"
      size="xs"
      bgColor="neutrals-transparent"
      showFade={false}
      showControls="hover"
      controlSize="xs"
      overlay
      showPagination={false}
      leftPadding={12}
      rightPadding={12}
      bottomPadding={8}
      {...settings}
    />
  );
  return forceDarkTheme ? <VUITheme theme={vuiForceDarkTheme as ThemeKey}>{bar}</VUITheme> : bar;
}
