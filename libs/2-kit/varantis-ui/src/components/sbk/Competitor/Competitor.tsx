/*
 * Draws one competitor in one of four forms, all fed by the bundle that `useCompetitor` derives
 * from the props.
 */
import { memo } from 'react';
import { CompetitorHorizontal, CompetitorSimple, CompetitorSkeleton, CompetitorVertical } from './CompetitorForms';
import type { CompetitorProps } from './types';
import { useCompetitor } from './useCompetitor';

/** One side of an event: picture, name, rank, description and live score. */
export const Competitor = memo((props: CompetitorProps) => {
  const bundle = useCompetitor(props);
  const { skeleton, simple, variant, inverse } = bundle._props;
  // Loading wins over the other forms, and `simple` wins over `variant`.
  if (skeleton) return <CompetitorSkeleton inverse={inverse} />;
  if (simple) return <CompetitorSimple {...bundle} />;
  return variant === 'vertical' ? <CompetitorVertical {...bundle} /> : <CompetitorHorizontal {...bundle} />;
});
// The memoised arrow function has no name of its own for developer tools to show.
Competitor.displayName = 'Competitor';
