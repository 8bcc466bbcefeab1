import { coolOffState$ } from '../config/coolOff';
import { addSelections, clearAll, MAX_BETSLIP_SELECTIONS } from '../store/betslip-actions';
import { betslipStore$, setMaxSelectionsAlertPending } from '../store/betslipStore';
import { deeplinkHydrationLoading$ } from '../store/uiRequests';
import { fetchPossibleBets, mapPossibleBetsToSelections, type HydrationParams } from './possibleBets';

/** Long enough to read the toast before what it is about closes. */
const ERROR_DELAY_MS = 500;

interface HydrationOptions {
  showToast: (text: string) => void;
  /** Half a second after the player was told that nothing came of it. */
  onError?: () => void;
  /** Nobody asked for it: it gives way to a link, and to whatever the player has put into the slip. */
  isRestore?: boolean;
}

/**
 * "refused": a cool-off, or another one is running; nothing came of it. "failed": nobody knows what
 * stands behind the ids. After the others the back-end has answered.
 */
type HydrationOutcome = 'filled' | 'nothingFound' | 'tooMany' | 'slipInUse' | 'refused' | 'failed';

let running: { isRestore: boolean } | undefined;

/** Puts what a link, an earlier bet or a saved slip names in place of the slip's selections, or leaves them. */
export async function hydrateBetslipFromDeeplink(
  params: HydrationParams,
  { showToast, onError, isRestore = false }: HydrationOptions,
): Promise<HydrationOutcome> {
  if (coolOffState$.isActive.peek()) {
    showToast('Betting is temporarily unavailable.');
    return 'refused';
  }
  if (running && (isRestore || !running.isRestore)) return 'refused';

  const own = { isRestore };
  running = own;
  deeplinkHydrationLoading$.set(true);
  const disappoint = (text: string) => {
    showToast(text);
    if (onError) setTimeout(onError, ERROR_DELAY_MS);
  };
  try {
    const selections = mapPossibleBetsToSelections(await fetchPossibleBets(params));
    // A link took over, which may still come to nothing.
    if (running !== own) return 'refused';
    if (isRestore && betslipStore$.straights.peek().length > 0) return 'slipInUse';
    if (selections.length === 0) {
      disappoint('No valid selections found for this link.');
      return 'nothingFound';
    }
    if (selections.length > MAX_BETSLIP_SELECTIONS) {
      setMaxSelectionsAlertPending(true);
      return 'tooMany';
    }
    const addSource = params.shortCode ? 'share_a_bet' : 'deeplink';
    clearAll();
    addSelections(selections.map((selection) => ({ ...selection, addSource })));
    return 'filled';
  } catch (error) {
    console.warn('[deeplink-hydration] Error:', error);
    if (running === own) disappoint('Unable to load selections. Please try again.');
    return 'failed';
  } finally {
    if (running === own) {
      running = undefined;
      deeplinkHydrationLoading$.set(false);
    }
  }
}
