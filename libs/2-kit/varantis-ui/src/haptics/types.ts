/**
 * Lists the kinds of feedback a caller can ask for, and thereby the keys of the device's table.
 */
export type HapticKind = 'selection' | 'light' | 'medium' | 'heavy' | 'success' | 'warning' | 'error';
