export { Competitor } from './Competitor';
export { CompetitorSkeleton } from './CompetitorForms';
export { computeFullName, resolveAriaLabel } from './names';
export type { CompetitorProps } from './types';
export { useCompetitor } from './useCompetitor';
