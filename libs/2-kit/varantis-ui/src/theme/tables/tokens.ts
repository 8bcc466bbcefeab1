import { DEFAULT_THEME } from '../themeKeys';
import { baseTable } from './baseTable';
import { themeTables } from './themeTables';

const bare = (variable: string) => variable.replace('--color-', '');

const themedTokens: readonly string[] = Object.keys(themeTables[DEFAULT_THEME].colors).map(bare);
const sharedTokens: readonly string[] = Object.keys(baseTable.colors).map(bare);

/** Every colour token that a class or a prop may name. */
export const colorTokens: readonly string[] = [...themedTokens, ...sharedTokens];
