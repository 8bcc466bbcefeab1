/*
 * Draws a row of tabs with a glowing marker that slides to the active one. Labels differ in width,
 * so each tab reports its measured width, and the marker's place is worked out from these. Until
 * every tab has been measured the row shows without a marker. The owner holds `activeId`; a press
 * only calls `onTabChange`.
 */
import { GradientText } from '@varantis/ui/GradientText';
import { Pressable } from '@varantis/ui/Pressable';
import { useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { VOG_GOLD_FILL } from '../brand/colors';

const PILL_RADIUS = 32;
const DEFAULT_HEIGHT = 32;
/**
 * For both sides together: each side of a label gets half, 12.
 */
const PADDING = 24;
/**
 * Has to stay a six-digit hex colour, because the border appends two digits for its opacity. It
 * also stands in for the glow when the theme has no such colour.
 */
const NEUTRAL = '#888888';
const MOVE_MS = 200;

interface PillTabProps {
  label: string;
  active: boolean;
  /** In the flagship casino brand's gold. */
  goldText?: boolean;
  onPress: () => void;
  onLayout?: (width: number) => void;
  testID?: string;
  minWidth?: number;
}

/**
 * The touch area reaches 10 beyond the top and bottom, which makes the default 32-high tab 52 high
 * to the finger. The reported width includes the padding, as the marker must cover it.
 */
const PillTab = ({ label, active, goldText, onPress, onLayout, testID, minWidth }: PillTabProps) => (
  <Pressable
    role="tab"
    accessibilityLabel={label}
    aria-selected={active}
    hitSlop={{ top: 10, bottom: 10 }}
    testID={testID}
    onPress={onPress}
    onLayout={({ nativeEvent }) => onLayout?.(nativeEvent.layout.width)}
    className="h-full items-center justify-center"
    style={{ minWidth, paddingHorizontal: PADDING / 2 }}
  >
    {goldText ? (
      // The gradient's own box begins at the left, whatever its parent says.
      <View>
        <GradientText colors={VOG_GOLD_FILL} angle={180}>
          <Heading size="xs">{label}</Heading>
        </GradientText>
      </View>
    ) : (
      <Heading size="xs" color={active ? 'fg-primary' : 'fg-default'} style={{ fontSize: 12, fontWeight: '400' }}>
        {label}
      </Heading>
    )}
  </Pressable>
);

interface GlowPillTabsProps {
  tabs: readonly { id: string; label: string }[];
  activeId: string;
  onTabChange: (id: string) => void;
  testID?: string;
  height?: number;
  equalTabWidth?: boolean;
}

/** A switch between a few views: the active one glows. */
export function GlowPillTabs(props: GlowPillTabsProps) {
  const { tabs, activeId, onTabChange, testID, height = DEFAULT_HEIGHT, equalTabWidth = false } = props;
  // Keyed by tab id. Several tabs can report in one pass, so each update builds on the last known
  // record, and an unchanged width returns the same record to avoid drawing again.
  const [widths, setWidths] = useState<Record<string, number>>({});
  const { theme } = useVUITheme();
  const glow = useThemeVar('--color-fg-primary') ?? NEUTRAL;
  // The leading 0 covers the first drawing, when nothing is measured and `Math.max` would give
  // -Infinity. With equal widths, tabs of 60, 80 and 70 all get a minimum of 80 and then report
  // that.
  const widest = Math.max(0, ...Object.values(widths));
  const active = tabs.findIndex(({ id }) => id === activeId);
  // The widths of the tabs before the active one: with 60, 80 and 70 and the third active, the
  // marker goes to 140 and is 70 wide. An unknown id gives -1, which is raised to 0 so that
  // `slice` takes no tabs.
  const left = tabs.slice(0, Math.max(0, active)).reduce((sum, { id }) => sum + (widths[id] ?? 0), 0);
  const width = widths[activeId] ?? 0;
  // A width of 0 counts as not measured. An empty list passes this check, but then `active` is -1
  // and no marker is drawn.
  const isMeasured = tabs.every(({ id }) => widths[id]);
  const marker = useAnimatedStyle(() => ({
    width: withTiming(width, { duration: MOVE_MS }),
    transform: [{ translateX: withTiming(left, { duration: MOVE_MS }) }],
  }));
  // The marker comes before the tabs, so it lies behind their labels, and it takes no touches. Its
  // edges at -1 lay its own border over that of the row. Gold text is for the active tab alone,
  // under themes with the matching prefix.
  return (
    <View
      role="tablist"
      testID={testID}
      className="flex-row self-center border"
      style={{ height, borderRadius: PILL_RADIUS, borderColor: `${NEUTRAL}66` }}
    >
      {isMeasured && active >= 0 && (
        <Animated.View
          pointerEvents="none"
          className="absolute bg-default"
          style={[
            { top: -1, bottom: -1, left: -1, borderRadius: PILL_RADIUS, borderWidth: 1, borderColor: glow },
            { boxShadow: `0 0 8px ${glow}` },
            marker,
          ]}
        />
      )}
      {tabs.map(({ id, label }) => (
        <PillTab
          key={id}
          label={label}
          active={id === activeId}
          goldText={id === activeId && theme.startsWith('vrn-orlenza')}
          onPress={() => onTabChange(id)}
          onLayout={(measured) => setWidths((known) => (known[id] === measured ? known : { ...known, [id]: measured }))}
          minWidth={equalTabWidth && widest > 0 ? widest : undefined}
          testID={`${testID ?? 'pill-tabs'}-${id}`}
        />
      ))}
    </View>
  );
}
