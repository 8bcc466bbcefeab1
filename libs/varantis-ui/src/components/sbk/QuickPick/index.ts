export { QuickPick } from './QuickPick';
export { QuickPickPayout } from './QuickPickParts';
export { computeTitle, createPromoText } from './quickPickRules';
export type { QuickPickProps } from './types';
