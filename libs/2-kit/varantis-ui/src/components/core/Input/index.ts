export { parseCurrencyValue } from './currencyInput';
export { Input } from './Input';
export { InputStyles } from './InputStyles';
export type { InputHandle } from './types';
