export type { QuickPickBadge, QuickPickLeg, QuickPickProps } from './types';
