export { QuickPick } from './QuickPick';
export type { QuickPickProps } from './types';
