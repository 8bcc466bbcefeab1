export type { ActionButton } from './types';
