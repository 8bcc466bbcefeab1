/*
 * Lets the player move a selection to another line. The lines come from the slip's store or, if it
 * has none, from a request whose answer is written to that store and returns through the straight
 * prop. The sheet keeps only the chosen line's number and looks up the offer on each render.
 * Confirming writes the choice to the slip and closes the sheet.
 */
import { resetAltLine, selectAltLine, updateMovingLines } from '@varantis/betslip-data';
import { trackAltLinesOpened } from '@varantis/betslip-data/analytics';
import { fetchMovingLines } from '@varantis/betslip-data/bets';
import { betslipStore$, type StraightModel } from '@varantis/betslip-data/store';
import { useIsDesktopWeb, userPreferences$ } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Slider } from '@varantis/ui/Slider';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { getOddsString } from '@varantis/ui/sbk/Odds';
import { lineInPlay, lineText, selectionName } from '../selection/lineText';
import { activeLines, closestLine, type LineOffer } from './activeLines';

/** Longer than this nobody looks at a sheet without lines. */
const PATIENCE_MS = 8000;

/** Fetches the lines unless the slip has them; from then on the slip's subscription keeps them fresh. */
function useMovingLines({ selectionId, eventId, marketId, movingLinesData }: StraightModel) {
  const hasLines = Boolean(movingLinesData?.linePrices?.length);
  const [attempt, setAttempt] = useState(0);
  // Holds the number of the attempt that failed, not a flag. After attempt 0 fails, retrying makes
  // it 1, and since 0 !== 1 the sheet is loading again without a reset.
  const [failedAttempt, setFailedAttempt] = useState<number>();
  useEffect(() => {
    if (hasLines) return;
    // Turned off by the cleanup, so an answer for an earlier selection or attempt is not written
    // to the slip.
    let isWanted = true;
    const giveUp = () => setFailedAttempt(attempt);
    // Running out of time only changes what is shown. The request stays wanted, so lines that
    // arrive after 9 seconds still fill the sheet.
    const timer = setTimeout(giveUp, PATIENCE_MS);
    fetchMovingLines(eventId, marketId)
      .then((lines) => {
        if (!isWanted) return;
        // An answer without lines counts as a failure, like a rejected request, and offers another
        // try.
        if (lines?.linePrices.length)
          updateMovingLines(selectionId, lines as StraightModel['movingLinesData'] & object);
        else giveUp();
      }, giveUp)
      .finally(() => clearTimeout(timer));
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [hasLines, selectionId, eventId, marketId, attempt]);
  return {
    isLoading: !hasLines && failedAttempt !== attempt,
    // Lines that are there but closed open by themselves.
    canRetry: !hasLines && failedAttempt === attempt,
    // A new number reruns the effect, which starts both the request and the timer again.
    retry: () => setAttempt(attempt + 1),
  };
}

function LineSlider({ straight, lines, chosen, onChange }: LineSliderProps) {
  const format = useValue(userPreferences$.oddsFormat);
  const { selectionType } = straight;
  // Found by identity, so chosen must be an element of this very list; otherwise the slider would
  // stand at the first line.
  const index = Math.max(0, lines.indexOf(chosen));
  const text = lineText(chosen.line, selectionType);
  const price = getOddsString(chosen.price, format);
  // The slider works on positions, not on lines: with -3.5, -2.5 and -1.5, value 1 is -2.5. Uneven
  // gaps between lines thus still take one step each.
  const marks = Object.fromEntries(lines.map(({ line }, at) => [at, lineText(line, selectionType)]));
  return (
    <View className="gap-md">
      <View className="flex-row items-baseline justify-center gap-md" accessible accessibilityLiveRegion="polite">
        <Heading size="2xl-bold" className="tabular-nums">
          {text}
        </Heading>
        <Heading size="xl" color="fg-moderate" className="tabular-nums">
          {price}
        </Heading>
      </View>
      <Slider
        marks={marks}
        value={index}
        onChange={(at) => lines[at] && onChange(lines[at])}
        withButtons
        buttonType="minimal"
        showFirstAndLastMarks
        accessibilityLabel="Line"
      />
    </View>
  );
}

interface LineSliderProps {
  straight: StraightModel;
  lines: LineOffer[];
  chosen: LineOffer;
  onChange: (line: LineOffer) => void;
}

/** Moves a selection to another line of its market, at that line's price. */
export function BuyingPointsSheet({ straight, onClose }: { straight: StraightModel; onClose: () => void }) {
  const { selectionId, selectionType, movingLinesData } = straight;
  const { isLoading, canRetry, retry } = useMovingLines(straight);
  const isDesktop = useIsDesktopWeb();
  // Starts at the line in play, which may since have closed; closestLine then picks the starting
  // offer.
  const [chosenLine, setChosenLine] = useState(lineInPlay(straight));
  const lines = activeLines(movingLinesData, selectionType);
  // By its line, so that the price is that of the moment, also when it moves while the sheet is open.
  const chosen = closestLine(lines, chosenLine);

  // Once per opening. The count is peeked at, so a later change of the slip doesn't render the
  // sheet again.
  useEffect(() => trackAltLinesOpened({ isQuickBet: betslipStore$.selectionCount.peek() === 1 }), []);

  // Going back to the bet's own line removes the alternative instead of storing one: with a bet at
  // -3.5 moved to -2.5, choosing -3.5 resets it.
  function update({ line, price }: LineOffer) {
    if (line === straight.line) resetAltLine(selectionId);
    else selectAltLine(selectionId, line, price);
    onClose();
  }

  // Open for as long as it is mounted; closing means telling the parent. The main button updates
  // when there is an offer, tries again after a failed request, and is disabled while loading or
  // when all lines are closed.
  return (
    <Overlay
      open
      type={isDesktop ? 'modal' : 'half-sheet'}
      showClose
      ctaInline
      onOpenChange={(isOpen) => !isOpen && onClose()}
      content={{
        title: 'Buying Points',
        primaryCta: canRetry ? 'Try Again' : 'Update Line',
        primaryButton: { disabled: !chosen && !canRetry, onPress: () => (chosen ? update(chosen) : retry()) },
        secondaryCta: 'Cancel',
        secondaryButton: { onPress: onClose },
      }}
    >
      {/* As tall in every state. */}
      <View className="min-h-36 gap-md">
        <Body size="md-bold" className="text-center">
          {selectionName(straight)}
        </Body>
        {chosen ? (
          <LineSlider straight={straight} lines={lines} chosen={chosen} onChange={({ line }) => setChosenLine(line)} />
        ) : isLoading ? (
          <View className="items-center gap-md" accessible accessibilityLabel="Loading available lines...">
            <Skeleton width={160} height={32} />
            <Skeleton width="100%" height={24} />
          </View>
        ) : (
          <Body color="fg-moderate" className="text-center">
            Moving lines not available for this selection
          </Body>
        )}
      </View>
    </Overlay>
  );
}
