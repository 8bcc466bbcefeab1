export { QuickPick } from './QuickPick';
export { QuickPickPayout } from './QuickPickParts';
export { computeTitle, createPromoText } from './quickPickRules';
export type { QuickPickBadge, QuickPickLeg, QuickPickProps } from './types';
