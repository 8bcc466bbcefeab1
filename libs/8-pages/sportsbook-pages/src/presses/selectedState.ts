import { betslipStore$, selectionIdKey$, type StraightModel } from '@varantis/betslip-data/store';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import { splitButtonId } from '@varantis/sportsbook-shared/selections';
import { observable, whileObserved, type Observable } from '@varantis/state';

const MAX_CACHED = 2000;

type Selected = Pick<StraightModel, 'selectionId' | 'requestedLine'>;

/** A press that shows already, while the betslip is still to change. */
let pressed: { selection: Pick<SelectionInput, 'selectionId' | 'requestedLine'>; isAdded: boolean } | undefined;

function selectedNow(): readonly Selected[] {
  const straights = betslipStore$.straights.peek();
  if (!pressed) return straights;
  const { selection, isAdded } = pressed;
  const others = straights.filter(({ selectionId }) => selectionId !== selection.selectionId);
  return isAdded ? [...others, selection] : others;
}

interface SelectedState {
  isSelected$: Observable<boolean>;
  update: () => void;
}

/** In the order of last use. */
const cache = new Map<string, SelectedState>();

/** Those of the buttons on screen. */
const watched = new Set<() => void>();
let isWatching = false;

const updateAll = () => watched.forEach((changed) => changed());

/** Marks the buttons of a press at once, or those of the betslip again. */
export function showPress(press: typeof pressed): void {
  pressed = press;
  updateAll();
}

/** One observer of the betslip for all buttons: a computed value for each goes on working when its button is gone. */
function watch(update: () => void) {
  if (!isWatching) betslipStore$.straights.onChange(updateAll);
  isWatching = true;
  watched.add(update);
  update();
  return () => void watched.delete(update);
}

function createState(matches: (straight: Selected) => boolean): SelectedState {
  const isSelected = () => selectedNow().some(matches);
  const isSelected$ = observable(isSelected());
  const update = () => isSelected$.set(isSelected());
  whileObserved(isSelected$, () => watch(update));
  return { isSelected$, update };
}

/** A boolean for each button, so that a change of the betslip redraws only the buttons whose answer changed. */
function selectedWhile(key: string, matches: (straight: Selected) => boolean): Observable<boolean> {
  const state = cache.get(key) ?? createState(matches);
  const { isSelected$ } = state;
  // Nobody told it of the betslip's changes while its button was gone.
  state.update();
  cache.delete(key);
  cache.set(key, state);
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
