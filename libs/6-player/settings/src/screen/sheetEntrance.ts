/** The phone's navigator moves the sheet. */
export const sheetEntrance = undefined;
