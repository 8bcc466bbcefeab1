import { setSegment } from '@varantis/betslip-data';
import { trackBetslipOpen } from '@varantis/betslip-data/analytics';
import {
  betslipStore$,
  fullBetslipOpenStartTime,
  getBetslipStateId,
  placeWagerStore$,
  resolvedSegment$,
  selectionIdKey$,
} from '@varantis/betslip-data/store';
import { observe, useValue } from '@varantis/state';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type ScrollView as NativeScrollView, ScrollView, useWindowDimensions, View } from 'react-native';
import { BetslipActionArea } from '../actionArea/BetslipActionArea';
import type { BetslipAction } from '@varantis/betslip-data/actionState';
import { millisecondsSince } from '@varantis/platform';
import type { BetslipPlayerProps } from '../actionArea/types';
import { BetslipNumpadPanel } from '../numpad/BetslipNumpadPanel';
import { type NumpadControl, useOptionalNumpadContext } from '../numpad/NumpadProvider';
import { ActivePanel } from './ActivePanel';
import { SegmentTabs } from './SegmentTabs';

const OPENING_MS = 30_000;
/** Below it, as on a phone turned sideways, the amount that is typed needs the room of the segments. */
const LEAST_HEIGHT = 420;
/** The padding above the first card, and as much between the amounts that are typed into and the foot. */
const ROOM = 16;

function reportOpening(): void {
  const duration = millisecondsSince(fullBetslipOpenStartTime);
  if (fullBetslipOpenStartTime === 0 || duration >= OPENING_MS) return;
  trackBetslipOpen({ selectionCount: betslipStore$.selectionCount.peek(), screen: 'BetslipFull', duration });
}

/**
 * The selections for which a segment was chosen. From then on it is the player's, also when a login, a refused
 * placement or My Bets took the betslip's place meanwhile.
 */
let chosenFor = '';

/** Several selections are mostly meant as a parlay. Its segment can only be chosen once the parlay is priced. */
function chooseFirstSegment(isTyping: () => boolean): () => void {
  const selections = () => `${getBetslipStateId()} ${selectionIdKey$.peek()}`;
  let isChosen = chosenFor === selections();
  const stop = observe(() => {
    const segment = betslipStore$.fullBetslipSegment.get();
    if (isChosen || segment === 'teasers' || segment === 'roundRobins' || betslipStore$.isBetBuildingLoading.get())
      return;
    isChosen = true;
    // The price came late, and the player has begun with what was there.
    if (isTyping()) return;
    const hasSeveral = betslipStore$.selectionCount.get() > 1;
    const parlays = betslipStore$.parlays.get();
    if (!hasSeveral) setSegment('straight');
    else if (parlays.some(({ bettable }) => bettable)) setSegment('parlay');
  });
  return () => {
    stop();
    // Those that came or went while the betslip was in sight are no reason to leave its segment.
    if (isChosen) chosenFor = selections();
  };
}

/** Shows the edited card from its top, or on a small phone at least its amounts. */
function bringUp(numpad: NumpadControl, scroll: NativeScrollView | null, height: number): void {
  const target = numpad.activeTarget$.peek();
  if (!target) return;
  const top = numpad.cardOffsets.get(target.id) ?? 0;
  const end = top + (numpad.amountsEnd.get(target.id) ?? 0) + ROOM;
  scroll?.scrollTo({ y: Math.max(top, end - height), animated: true });
}

interface BetslipContainerProps extends BetslipPlayerProps {
  isShown: boolean;
  onAction: (action: BetslipAction) => void;
}

/** All of the betslip: its segments, their cards, and the way to place them. */
export function BetslipContainer({ isShown, onAction, ...player }: BetslipContainerProps) {
  const numpad = useOptionalNumpadContext();
  const scroll = useRef<NativeScrollView>(null);
  const height = useRef(0);
  const isTyping = useValue(() => Boolean(numpad?.activeTarget$.get()));
  const isCramped = useWindowDimensions().height < LEAST_HEIGHT;
  // The numpad leaves with the press that places the bets, so a second press would meet whatever has moved up.
  const isPlacing = useValue(() => placeWagerStore$.placementState.get() === 'placing');

  const onShown = useEffectEvent(reportOpening);
  useEffect(() => {
    if (!isShown) return undefined;
    onShown();
    return chooseFirstSegment(
      // The desktop's betslip has no numpad.
      () => Boolean(numpad?.activeTarget$.peek()) || betslipStore$.straights.peek().some((bet) => bet.activeField),
    );
  }, [isShown, numpad]);

  useEffect(
    () =>
      resolvedSegment$.onChange(() => {
        // It also changes by itself, when a teaser is withdrawn: the keys must not reach a bet that is out of sight.
        numpad?.dismiss();
        // Another segment's cards begin with the stake, which is what they were opened for.
        scroll.current?.scrollTo({ y: 0, animated: false });
      }),
    [numpad],
  );

  useEffect(() => numpad?.activeTarget$.onChange(() => bringUp(numpad, scroll.current, height.current)), [numpad]);

  return (
    <View className="min-h-0 shrink grow" pointerEvents={isPlacing ? 'none' : 'auto'}>
      {isTyping && isCramped ? null : (
        <View className="px-sm py-xs">
          <SegmentTabs />
        </View>
      )}
      <ScrollView
        ref={scroll}
        className="min-h-0 shrink grow bg-bg-base"
        contentContainerClassName="px-sm py-xs"
        keyboardShouldPersistTaps="handled"
        testID="betslip-scroll"
        // The numpad takes its room only once it is there.
        onLayout={({ nativeEvent }) => {
          height.current = nativeEvent.layout.height;
          if (numpad) bringUp(numpad, scroll.current, height.current);
        }}
      >
        <ActivePanel />
      </ScrollView>
      <View className="border-t border-border-subtle bg-bg-default">
        <BetslipActionArea
          {...player}
          isQuickBet={false}
          isCompact={isTyping}
          onAction={(action) => {
            numpad?.dismiss();
            onAction(action);
          }}
        />
        {numpad && <BetslipNumpadPanel />}
      </View>
    </View>
  );
}
