import { betslipStore$, selectionIdKey$, type StraightModel } from '@varantis/betslip-data/store';
import { splitButtonId } from '@varantis/sportsbook-shared/selections';
import { observable } from '@varantis/state';
import type { Watched } from '@varantis/ui/sbk/MarketButton';

const MAX_CACHED = 2000;

/** In the order of last use. */
const cache = new Map<string, Watched<boolean>>();

/** Changes when a selection comes, goes or gets another line, and not with a price or a stake. */
const chosenLines$ = observable(() =>
  betslipStore$.straights
    .get()
    .map(({ selectionId, requestedLine }) => `${selectionId}@${requestedLine}`)
    .join(),
);

/**
 * Asked anew at each change of the betslip, and redraws a button only if its answer changed. A computed
 * observable for each button would follow the betslip for good, also after it has left the cache.
 */
function selectedWhile(key: string, matches: (straight: StraightModel) => boolean): Watched<boolean> {
  const peek = () => betslipStore$.straights.peek().some(matches);
  const isSelected = cache.get(key) ?? { peek, get: () => (chosenLines$.get(), peek()) };
  cache.delete(key);
  cache.set(key, isSelected);
  if (cache.size > MAX_CACHED) cache.delete(cache.keys().next().value!);
  return isSelected;
}

/** Whether a selection is on the betslip at its main line. */
export const isSelectedBuilder = (id: string): Watched<boolean> =>
  selectedWhile(id, ({ selectionId, requestedLine }) => selectionId === id && requestedLine == null);

/**
 * Whether a slider's selection is on the betslip at the line of this button. `lineAt` gives lines in the
 * selection's own terms and is asked once: call again when the slider's lines have changed.
 */
export function movingLineIsSelectedBuilder(
  buttonId: string,
  lineAt: (position: number) => number | null | undefined,
  negate: boolean,
  marketLine: number | null | undefined,
): Watched<boolean> {
  const { selectionId: id, position } = splitButtonId(buttonId);
  if (position === undefined) return isSelectedBuilder(id);
  const line = lineAt(position);
  const isMainLine = marketLine != null && line === (negate ? -marketLine : marketLine);
  // Cached by what it tests: every push of the lines asks again.
  return selectedWhile(
    `${id}@${line}/${isMainLine}`,
    ({ selectionId, requestedLine }) =>
      selectionId === id && (requestedLine == null ? isMainLine : requestedLine === line),
  );
}

/** At whatever line. A new set when a selection comes or goes, not when a price or a stake changes. */
export const selectedSelectionIds$ = observable((): Set<string> => {
  selectionIdKey$.get();
  return new Set(betslipStore$.straights.peek().map(({ selectionId }) => selectionId));
});
