/** In browsers a plain press is heard inside a pager too. */
export const TapArea = null;
