import { betslipStore$, selectionIdKey$, type StraightModel } from '@varantis/betslip-data/store';
import { splitButtonId } from '@varantis/sportsbook-shared/selections';
import { observable, type Observable } from '@varantis/state';

const MAX_CACHED = 2000;

/** In the order of last use. */
const cache = new Map<string, Observable<boolean>>();

/** A boolean for each button, so that a change of the betslip redraws only the buttons whose answer changed. */
function selectedWhile(key: string, matches: (straight: StraightModel) => boolean): Observable<boolean> {
  const isSelected$ = cache.get(key) ?? observable(() => betslipStore$.straights.get().some(matches));
  cache.delete(key);
  cache.set(key, isSelected$);
  if (cache.size > MAX_CACHED) cache.delete(cache.keys().next().value!);
  return isSelected$;
}

/** Whether a selection is on the betslip at its main line. */
export const isSelectedBuilder = (id: string): Observable<boolean> =>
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
): Observable<boolean> {
  const { selectionId: id, position } = splitButtonId(buttonId);
  if (position === undefined) return isSelectedBuilder(id);
  const line = lineAt(position);
  const isMainLine = marketLine != null && line === (negate ? -marketLine : marketLine);
  // Cached by what it tests: every push of the lines asks again, and a computed value is never released.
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
