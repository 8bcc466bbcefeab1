export { CodeField } from './CodeField';
export { readCode } from './readCode';
export type { CodeFieldHandle } from './types';
