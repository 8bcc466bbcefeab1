import { dialogScreenOptions } from '@varantis/modal-shell';

/** The page below stays in view around the sheet. */
export const sheetOptions = dialogScreenOptions;

/** The screen inside would paint over the page just as well. */
export const sheetScreenOptions = dialogScreenOptions;
