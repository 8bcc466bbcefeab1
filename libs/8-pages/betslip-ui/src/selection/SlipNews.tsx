/*
 * Puts changes of the slip into a live region that is almost invisible but that screen readers
 * read out. The first store change starts a timer; when it fires, the current straights are
 * matched by id with those last told, and their differences become one text. Selections that were
 * added or removed are not news.
 */
import { betslipStore$, type StraightModel } from '@varantis/betslip-data/store';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { getOddsString } from '@varantis/ui/sbk/Odds';
import { selectionText } from './lineText';

/** Live prices move all the time: what happens within this time is said in one sentence. */
const PAUSE_MS = 2000;
const MAX_NAMED = 2;

function newsOf(before: StraightModel, now: StraightModel): string | undefined {
  const name = selectionText(now);
  // When suspension and price change together, only the suspension is told.
  if (now.isSuspended !== before.isSuspended) return `${name} is ${now.isSuspended ? 'suspended' : 'open again'}`;
  const format = userPreferences$.oddsFormat.peek();
  // The odds are compared as the player reads them, so a move that formatting hides is no news.
  const [old, odds] = [before, now].map((straight) => straight.odds && getOddsString(straight.odds, format));
  return odds && old && odds !== old ? `${name} is now ${odds}` : undefined;
}

/** Tells players who don't see the slip which of its selections moved. */
export function SlipNews() {
  const [text, setText] = useState('');
  useEffect(() => {
    let told = betslipStore$.straights.peek();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tell = () => {
      timer = undefined;
      const byId = new Map(told.map((straight) => [straight.selectionId, straight]));
      told = betslipStore$.straights.peek();
      const news = told.flatMap((straight) => {
        const before = byId.get(straight.selectionId);
        return (before && before !== straight && newsOf(before, straight)) || [];
      });
      if (news.length > 0)
        setText(news.length > MAX_NAMED ? `${news.length} selections have changed` : news.join('. '));
    };
    const stop = betslipStore$.straights.onChange(() => {
      // A running timer is kept, not restarted: steady price changes can't put the news off for
      // good.
      timer ??= setTimeout(tell, PAUSE_MS);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);
  return (
    <Text accessibilityLiveRegion="polite" className="absolute size-px overflow-hidden opacity-[0.02]">
      {text}
    </Text>
  );
}
