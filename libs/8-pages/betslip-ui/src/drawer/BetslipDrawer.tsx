import { trackBetslipDismiss, trackBetslipOpen } from '@varantis/betslip-data/analytics';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { authState, parseSessionToken } from '@varantis/core-auth';
import { millisecondsSince, onEscape, onSystemBack, OUT_OF_REACH } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Drawer, type DrawerHandleMethods } from '@varantis/ui/Drawer';
import { useFocusEffect } from 'expo-router';
import { memo, type RefObject, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { BetslipActionArea } from '../actionArea/BetslipActionArea';
import type { BetslipAction } from '@varantis/betslip-data/actionState';
import type { BetslipPlayerProps } from '../actionArea/types';
import { FLAT_WINDOW } from '../numpad/Numpad';
import { NumpadProvider } from '../numpad/NumpadProvider';
import { SlipNews } from '../selection/SlipNews';
import { DrawerBody, QuickBetStake } from './DrawerBody';
import { BETSLIP_DRAWER_COLLAPSED_HEIGHT, DrawerHeader } from './DrawerHeader';

type DrawerMode = 'closed' | 'quickbet';

const FIRST_SELECTION_DELAY = 50;
/** How far a slow drag has to go; a fling always counts. */
const LEAST_DRAG = { up: 40, down: 80 };

const playerId = () => parseSessionToken(authState.sessionToken.peek()).externalId ?? '';

// Not redrawn with each move of the drawer around it.
const QuickBetActionArea = memo(BetslipActionArea);

interface BetslipDrawerProps extends BetslipPlayerProps {
  /** For the host, which lowers the quick bet when it opens a page that the player wants to read. */
  drawer: RefObject<DrawerHandleMethods | null>;
  open: boolean;
  isFullBetslipOpen: boolean;
  onModeChange?: (mode: DrawerMode) => void;
  onViewAllBets: () => void;
  onAction: (action: BetslipAction) => void;
}

/** What is restored at the start, or comes with a link, is not what the player has just pressed. */
const wasPressed = () => betslipStore$.straights.peek()[0]?.addSource !== 'deeplink';

/** The bar above the tab bar, which opens into a quick bet. Several selections need the full betslip. */
export function BetslipDrawer(props: BetslipDrawerProps) {
  const { drawer, open, isFullBetslipOpen, onModeChange, onViewAllBets, ...actionArea } = props;
  const count = useValue(betslipStore$.selectionCount);
  const onlyId = useValue(() =>
    betslipStore$.selectionCount.get() === 1 ? betslipStore$.straights[0]?.selectionId.get() : undefined,
  );
  // True from the moment it starts to rise: the first key need not wait until it rests.
  const [isRaised, setIsRaised] = useState(false);
  const openedAt = useRef(0);
  const window = useWindowDimensions();
  const isLow = window.height < FLAT_WINDOW.height;
  const isFlat = isLow && window.width >= FLAT_WINDOW.width;

  const raise = () => {
    setIsRaised(true);
    openedAt.current = performance.now();
    trackBetslipOpen({ selectionCount: 1, playerId: playerId() });
    drawer.current?.open();
  };

  const previousCount = useRef(0);
  const openQuickBet = useEffectEvent(raise);
  useEffect(() => {
    const isFirst = count === 1 && previousCount.current === 0 && !isFullBetslipOpen && wasPressed();
    previousCount.current = count;
    if (count > 1) {
      drawer.current?.snapTo('closed');
      setIsRaised(false);
    }
    if (!isFirst) return undefined;
    // A second press may follow at once, as when a whole pick is added.
    const timer = setTimeout(openQuickBet, FIRST_SELECTION_DELAY);
    return () => clearTimeout(timer);
  }, [count, drawer, isFullBetslipOpen]);

  // A phone's own back puts the numpad away like a keyboard, and leaves the page where it is. So does Escape.
  const isInTheWay = open && isRaised;
  const lower = useCallback(() => {
    if (!isInTheWay) return undefined;
    return (Platform.OS === 'web' ? onEscape : onSystemBack)(() => {
      setIsRaised(false);
      drawer.current?.close();
    });
  }, [isInTheWay, drawer]);
  useFocusEffect(lower);

  if (!open) return null;
  const stake = onlyId ? (
    <QuickBetStake selectionId={onlyId} isOpen={isRaised && !isFullBetslipOpen} isFlat={isFlat} />
  ) : null;
  return (
    <NumpadProvider>
      <Drawer
        ref={drawer}
        disableSheet
        showHandle={false}
        closedValue={BETSLIP_DRAWER_COLLAPSED_HEIGHT}
        // With several selections there is nothing to fit: the bar follows the finger until the full betslip opens.
        openValue={onlyId ? undefined : '60%'}
        leastDrag={LEAST_DRAG}
        header={
          <DrawerHeader
            isOpen={isRaised}
            onPress={() => {
              if (count > 1) onViewAllBets();
              else if (isRaised) drawer.current?.close();
              else raise();
            }}
            onViewAllBets={onViewAllBets}
          />
        }
        onOpenChange={(isUp) => {
          if (isUp && count > 1) {
            drawer.current?.snapTo('closed');
            onViewAllBets();
          } else if (isUp) {
            raise();
          } else {
            setIsRaised(false);
            trackBetslipDismiss({
              type: 'drag_quick',
              duration: millisecondsSince(openedAt.current),
              playerId: playerId(),
            });
          }
        }}
        onStateChange={(stop) => {
          if (stop === 'open' && count > 1) return;
          onModeChange?.(stop === 'open' ? 'quickbet' : 'closed');
        }}
        // In sight also where the window is too low for all of it. In a low one the stake scrolls with the bet.
        footer={
          onlyId ? (
            <View {...(isRaised ? {} : OUT_OF_REACH)}>
              {isRaised && !isFullBetslipOpen ? <SlipNews /> : null}
              {isLow ? null : stake}
              <QuickBetActionArea {...actionArea} isQuickBet />
            </View>
          ) : undefined
        }
        footerDivider={false}
        accessibilityLabel="Betslip"
        testID="betslip-drawer"
      >
        {onlyId ? (
          <View {...(isRaised ? {} : OUT_OF_REACH)}>
            {isFlat ? null : <DrawerBody selectionId={onlyId} />}
            {isLow ? stake : null}
          </View>
        ) : null}
      </Drawer>
    </NumpadProvider>
  );
}
