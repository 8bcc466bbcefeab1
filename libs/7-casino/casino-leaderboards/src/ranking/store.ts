/*
 * Holds what is known of one board's ranking, each piece in an observable of its own, and makes a
 * separate set of them on each call, so that two stores share nothing. A piece can be reached in
 * three ways: as the observable itself, through a setter, or through a hook that a view reads it
 * with. The setters write one piece and derive nothing from the others, so whoever calls them has
 * to keep the rank, the previous rank and the direction in step.
 */
import { observable, useValue } from '@varantis/state';

import type { BoardDetails, BoardEntry, MyRank, RankDirection } from '../api/records';
import type { ScoresMap } from './rules';

export type ScrollTarget = 'player' | 'top';
/** The first and last row of the list that are in view. Both are 0 until that is known. */
export interface VisibleRange {
  start: number;
  end: number;
}

/** The ranking of a board, live or final. */
export function createRankingStore() {
  const boardDetails$ = observable<BoardDetails | null>(null);
  const scores$ = observable<ScoresMap>({});
  const topLeaders$ = observable<BoardEntry[]>([]);
  const myRank$ = observable<MyRank | null>(null);
  const totalCount$ = observable(0);
  const isLoading$ = observable(false);
  const error$ = observable<Error | null>(null);
  const visibleRange$ = observable<VisibleRange>({ start: 0, end: 0 });
  const scrollTarget$ = observable<ScrollTarget | null>(null);
  const displayName$ = observable<string | null>(null);
  // Null means that there is no earlier rank to compare with, which a number such as 0 would blur.
  const previousRank$ = observable<number | null>(null);
  const rankChange$ = observable<RankDirection>('none');
  const showRankAnimation$ = observable(false);

  return {
    boardDetails$,
    scores$,
    topLeaders$,
    myRank$,
    totalCount$,
    isLoading$,
    error$,
    visibleRange$,
    scrollTarget$,
    displayName$,
    previousRank$,
    rankChange$,
    showRankAnimation$,

    // These close over the observables and don't use `this`, so they can be handed on singly.
    setBoardDetails: (details: BoardDetails | null) => boardDetails$.set(details),
    setScores: (scores: ScoresMap) => scores$.set(scores),
    setTopLeaders: (entries: BoardEntry[]) => topLeaders$.set(entries),
    setMyRank: (rank: MyRank | null) => myRank$.set(rank),
    setTotalCount: (count: number) => totalCount$.set(count),
    setLoading: (isLoading: boolean) => isLoading$.set(isLoading),
    setError: (error: Error | null) => error$.set(error),
    setVisibleRange: (range: VisibleRange) => visibleRange$.set(range),
    setScrollTarget: (target: ScrollTarget | null) => scrollTarget$.set(target),
    setDisplayName: (name: string | null) => displayName$.set(name),
    setPreviousRank: (rank: number | null) => previousRank$.set(rank),
    setRankChange: (direction: RankDirection) => rankChange$.set(direction),
    setShowRankAnimation: (isShown: boolean) => showRankAnimation$.set(isShown),
    reset(): void {
      // Repeats the starting values from above by hand: a new observable needs a line here too, or
      // its value outlives the reset. The object and the list are made anew, so nothing that held
      // the old ones is changed.
      boardDetails$.set(null);
      scores$.set({});
      topLeaders$.set([]);
      myRank$.set(null);
      totalCount$.set(0);
      isLoading$.set(false);
      error$.set(null);
      visibleRange$.set({ start: 0, end: 0 });
      scrollTarget$.set(null);
      displayName$.set(null);
      previousRank$.set(null);
      rankChange$.set('none');
      showRankAnimation$.set(false);
    },

    // Each hook reads a single piece. They follow the rules of React hooks, while code outside a
    // component uses the observables.
    useBoardDetails: () => useValue(boardDetails$),
    useScores: () => useValue(scores$),
    useTopLeaders: () => useValue(topLeaders$),
    useMyRank: () => useValue(myRank$),
    useTotalCount: () => useValue(totalCount$),
    useIsLoading: () => useValue(isLoading$),
    useError: () => useValue(error$),
    useVisibleRange: () => useValue(visibleRange$),
    useScrollTarget: () => useValue(scrollTarget$),
    useDisplayName: () => useValue(displayName$),
    usePreviousRank: () => useValue(previousRank$),
    useRankChange: () => useValue(rankChange$),
    useShowRankAnimation: () => useValue(showRankAnimation$),
  };
}

/**
 * Taken from the factory, so a new member shows up in the type without a second declaration.
 */
export type RankingStore = ReturnType<typeof createRankingStore>;
