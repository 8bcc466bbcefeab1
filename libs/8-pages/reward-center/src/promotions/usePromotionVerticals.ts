import { useAuthState } from '@varantis/core-auth';
import { useCasinoFlag } from '@varantis/feature-flags';
import { useSportsbookPromotions, type SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { useMemo } from 'react';

const FIRST = ['sports', 'casino', 'registration'];
/** These have places of their own. */
const ELSEWHERE = ['games', 'faq', 'referral'];

/** "free_bets" reads "Free Bets". */
const startCase = (text: string): string =>
  text
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .split(/[\s_-]+/)
    .filter(Boolean)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

const rank = (vertical: string) => (FIRST.includes(vertical) ? FIRST.indexOf(vertical) : FIRST.length);

export function verticalPills(
  promotions: readonly Pick<SportsbookPromotion, 'vertical'>[],
  { isAuthenticated, hasCasino }: { isAuthenticated: boolean; hasCasino: boolean },
) {
  const verticals = new Set(promotions.flatMap(({ vertical }) => vertical || []));
  for (const vertical of ELSEWHERE) verticals.delete(vertical);
  if (isAuthenticated) verticals.delete('registration');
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
