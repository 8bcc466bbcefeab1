/** A second press within this time belongs to the first: the modal is still on its way out. */
export const CLOSE_GUARD_MS = 400;
