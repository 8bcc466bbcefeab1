import { newBetsAskedFor$, placeWagerStore$, type PlacementState } from '@varantis/betslip-data/store';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * A list keeps its place when it is refreshed, so a new bet joins above the screen. `show` is called when the player
 * wants to see it: on a press that leads to it, and on their return after a bet. While they look on, nothing moves.
 */
export function useNewBets(show: () => void): void {
  const isFocused = useIsFocused();
  const page = usePageScroll();
  const hasNews = useRef(false);
  const showNews = useEffectEvent(() => {
    hasNews.current = false;
    show();
    if (isFocused) page?.scrollTo(0);
  });
  const onPlacement = useEffectEvent((state: PlacementState) => {
    // After a refusal there is nothing new, and the list stays as the player left it.
    const isRefused = state === 'error' && placeWagerStore$.errorCategory.peek() !== 'IndeterminateError';
    if (!isFocused && !isRefused && !['notPlacing', 'placing'].includes(state)) hasNews.current = true;
  });
  useEffect(() => newBetsAskedFor$.onChange(() => showNews()), []);
  useEffect(() => placeWagerStore$.placementState.onChange(({ value }) => onPlacement(value)), []);
  useEffect(() => {
    if (isFocused && hasNews.current) showNews();
  }, [isFocused]);
}
