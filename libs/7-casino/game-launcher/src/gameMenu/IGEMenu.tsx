/*
 * Draws the menu that slides over a game, with its promotions, its leaderboards and a deposit
 * button. The caller owns `menuOpen` and the content; the component itself keeps the horizontal
 * offset and whether the content is mounted. Opening mounts the content and then animates the
 * offset to 0. Closing animates it to the window's width first, and the content is unmounted when
 * the animation's callback gets back from the UI thread to React.
 */
import { LeaderboardBanner } from '@varantis/casino-ui/leaderboards';
import { Button } from '@varantis/ui/Button';
import { Pressable } from '@varantis/ui/Pressable';
import { useThemeVar } from '@varantis/ui/theme';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { ComponentMap } from '../feature/componentMap';
import type { ActiveBonus, GameLeaderboard } from './services';

const SLIDE_MS = 300;

/**
 * A sideways strip inside the menu's own vertical scroll view; `nestedScrollEnabled` lets the two
 * work inside each other on Android.
 */
const Row = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal nestedScrollEnabled showsHorizontalScrollIndicator={false} contentContainerClassName="gap-xs">
    {children}
  </ScrollView>
);

/**
 * The picture is all there is to see of a bonus, so its label has to name it for a screen reader.
 */
const BonusItem = ({ bonus }: { bonus: ActiveBonus }) => (
  <View testID={`ige-bonus-${bonus.bonusInstanceId}`}>
    <Image
      source={{ uri: bonus.image }}
      accessibilityLabel={`Active bonus: ${bonus.bonusInstanceId}`}
      contentFit="cover"
      style={{ width: 300, height: 113, borderRadius: 8 }}
    />
  </View>
);

/**
 * Loading and error are separate flags, not one status: if both are set, both messages are drawn,
 * and the list waits until neither is.
 */
interface BonusesSectionProps {
  bonuses: readonly ActiveBonus[];
  bonusesLoading: boolean;
  bonusesError: Error | null;
  onRetry: () => void;
  /**
   * Undefined when the theme has no such variable; the texts then get no colour from here.
   */
  fgDefault?: string;
  fgModerate?: string;
}

function BonusesSection(props: BonusesSectionProps) {
  const { bonuses, bonusesLoading, bonusesError, onRetry, fgDefault, fgModerate } = props;
  // Settled and empty: the heading goes too, and the menu's own empty text can take its place.
  // While loading or after an error the section stays, even with no bonuses.
  if (!bonusesLoading && !bonusesError && bonuses.length === 0) return null;
  return (
    <View className="gap-sm">
      <Heading size="sm-bold" style={{ color: fgDefault }}>
        Active Promotions
      </Heading>
      {bonusesLoading && (
        <Body size="sm" testID="ige-bonuses-loading" style={{ color: fgModerate }}>
          Loading promotions...
        </Body>
      )}
      {bonusesError && (
        <View testID="ige-bonuses-error" className="items-start gap-xs">
          <Body size="sm" testID="ige-bonuses-error-message" style={{ color: fgModerate }}>
            Unable to load promotions
          </Body>
          <Pressable
            role="button"
            accessibilityLabel="Retry loading promotions"
            testID="ige-bonuses-retry"
            onPress={onRetry}
            className="rounded-sm border px-md py-xs"
            style={{ borderColor: fgModerate }}
          >
            <Body size="md-bold" style={{ color: fgDefault }}>
              Retry
            </Body>
          </Pressable>
        </View>
      )}
      {!bonusesLoading && !bonusesError && (
        <Row>
          {bonuses.map((bonus) => (
            <BonusItem key={bonus.bonusInstanceId} bonus={bonus} />
          ))}
        </Row>
      )}
    </View>
  );
}

interface LeaderboardsSectionProps {
  leaderboards: readonly GameLeaderboard[];
  fgDefault?: string;
}

/**
 * Gives `false` for an empty list, which React draws as nothing, so no heading stands over an
 * empty row.
 */
const LeaderboardsSection = ({ leaderboards, fgDefault }: LeaderboardsSectionProps) =>
  leaderboards.length > 0 && (
    <View className="gap-sm">
      <Heading size="sm-bold" style={{ color: fgDefault }}>
        Leaderboards
      </Heading>
      <Row>
        {leaderboards.map((board) => (
          <View key={board.id} style={{ width: 345, minWidth: 315 }}>
            <LeaderboardBanner board={board} isAuthenticated isCarousel />
          </View>
        ))}
      </Row>
    </View>
  );

export interface IGEMenuProps extends Pick<BonusesSectionProps, 'bonuses' | 'bonusesLoading' | 'bonusesError'> {
  leaderboards: readonly GameLeaderboard[];
  menuOpen: boolean;
  /** Once it has slid away. */
  onClose: () => void;
  onRetry: () => void;
  onDeposit: () => void;
  /**
   * Just the one view is asked for, so that the gallery can pass a small object instead of a whole
   * component map.
   */
  componentMap: Pick<ComponentMap, 'IGEMenuBackground'>;
}

/** Slides over a running game from the right: what the player can win in it, and more money for it. */
export function IGEMenu({ menuOpen, onClose, onRetry, onDeposit, componentMap, ...content }: IGEMenuProps) {
  const { bonuses, leaderboards, bonusesLoading, bonusesError } = content;
  const { width } = useWindowDimensions();
  // Starts one window's width to the right, out of sight, even if the menu is open from the first
  // render; the effect below then slides it in. At a width of 375 the offset runs from 375 to 0.
  const offset = useSharedValue(width);
  const fgDefault = useThemeVar('--color-fg-default');
  const fgModerate = useThemeVar('--color-fg-moderate');
  // What has slid away can't be reached by a keyboard or a screen reader either.
  const [isShown, setIsShown] = useState(menuOpen);
  // Set during the render and not in an effect: React renders again at once, so the content is
  // there before the slide begins. The check on `isShown` keeps this from looping.
  if (menuOpen && !isShown) setIsShown(true);

  // An effect event sees the props of the latest render. If the menu is opened again during its
  // slide out, the callback of the old animation still arrives, but `menuOpen` is true by then and
  // the content stays mounted. It also keeps a new `onClose` from restarting the animation.
  const closed = useEffectEvent(() => {
    if (!menuOpen) setIsShown(false);
    onClose();
  });
  useEffect(() => {
    // Made here, on the React side, because `scheduleOnRN` needs a function from that side; the
    // worklet below just carries a reference to it.
    const end = () => closed();
    // Runs again when the window's width changes. A closed menu must move on to the new edge:
    // parked at 375, it would reach into a window that has become 812 wide.
    offset.set(
      withTiming(menuOpen ? 0 : width, { duration: SLIDE_MS }, () => {
        'worklet';
        // This `menuOpen` is the one captured when the animation began, so the end of an opening
        // slide reports nothing.
        if (!menuOpen) scheduleOnRN(end);
      }),
    );
  }, [menuOpen, width, offset]);
  // The offset is read inside the worklet, so the view moves without a React render for each
  // frame.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  // An error doesn't count as empty, since the section above then offers a retry. The boards have
  // no loading flag: this text can stand for a moment and give way when they arrive.
  const isEmpty = !bonusesLoading && !bonusesError && bonuses.length === 0 && leaderboards.length === 0;
  return (
    <Animated.View
      testID="ige-menu"
      pointerEvents={menuOpen ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, { overflow: 'hidden' }, slide]}
    >
      {isShown && (
        <>
          <componentMap.IGEMenuBackground />
          <ScrollView className="flex-1" contentContainerClassName="gap-lg p-md pb-[128px]">
            <View testID="ige-search-placeholder" className="items-center rounded-md bg-fg-global-white/10 p-sm">
              <Body size="xs" style={{ color: fgModerate }}>
                Search — coming soon
              </Body>
            </View>
            <BonusesSection {...{ bonuses, bonusesLoading, bonusesError, onRetry, fgDefault, fgModerate }} />
            {!bonusesLoading && <LeaderboardsSection leaderboards={leaderboards} fgDefault={fgDefault} />}
            {isEmpty && (
              <View testID="ige-bonuses-empty" className="gap-xs">
                <Body size="sm" style={{ color: fgModerate }}>
                  Your eligible promotions and leaderboards for this game will be presented here.
                </Body>
                <Body size="sm" style={{ color: fgModerate }}>
                  You can find our latest offers in the Rewards section.
                </Body>
              </View>
            )}
          </ScrollView>
          <View className="absolute inset-x-0 bottom-[64px] items-center">
            <Button
              type="primary"
              text="Deposit Now"
              accessibilityLabel="Deposit Now"
              testID="ige-deposit-button"
              onPress={onDeposit}
              className="min-w-[240px] self-center rounded-full"
            />
          </View>
        </>
      )}
    </Animated.View>
  );
}
