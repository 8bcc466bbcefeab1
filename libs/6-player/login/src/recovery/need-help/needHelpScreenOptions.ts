// The root stack needs them before the layout is there: a phone can't turn a page into a sheet afterwards.
export { sheetOptions as needHelpScreenOptions } from './sheetOptions';
