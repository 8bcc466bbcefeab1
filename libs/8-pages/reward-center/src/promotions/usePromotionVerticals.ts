/*
 * Makes the list of pills for the kinds of promotion at hand. The hook gathers the login state,
 * the casino flag and the promotions, and a pure function turns them into distinct, sorted pills,
 * worked out again only when one of those three changes.
 */
import { useAuthState } from '@varantis/core-auth';
import { useCasinoFlag } from '@varantis/feature-flags';
import { useSportsbookPromotions, type SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { startCase } from '@varantis/ui/startCase';
import { useMemo } from 'react';

const FIRST = ['sports', 'casino', 'registration'];
/** These have places of their own. */
const ELSEWHERE = ['games', 'faq', 'referral'];

/**
 * Verticals not in `FIRST` all rank 3, after `registration` at 2. The sort is stable, so they keep
 * the order in which the promotions brought them.
 */
const rank = (vertical: string) => (FIRST.includes(vertical) ? FIRST.indexOf(vertical) : FIRST.length);

export function verticalPills(
  promotions: readonly Pick<SportsbookPromotion, 'vertical'>[],
  { isAuthenticated, hasCasino }: { isAuthenticated: boolean; hasCasino: boolean },
) {
  const verticals = new Set(promotions.flatMap(({ vertical }) => vertical || []));
  for (const vertical of ELSEWHERE) verticals.delete(vertical);
  if (isAuthenticated) verticals.delete('registration');
  // The flag alone decides: with it the casino pill appears even if no promotion has that
  // vertical.
  if (hasCasino) verticals.add('casino');
  else verticals.delete('casino');
  return [...verticals].sort((a, b) => rank(a) - rank(b)).map((id) => ({ id, label: startCase(id), leadingIcon: '' }));
}

export function usePromotionVerticals() {
  const { isAuthenticated } = useAuthState();
  const hasCasino = useCasinoFlag();
  const { data, isLoading, isError } = useSportsbookPromotions();
  const pills = useMemo(
    () => verticalPills(data ?? [], { isAuthenticated, hasCasino }),
    [data, isAuthenticated, hasCasino],
  );
  return { pills, isLoading, isError };
}
