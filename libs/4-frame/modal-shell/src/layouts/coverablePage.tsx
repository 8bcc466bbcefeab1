import type { ReactElement } from 'react';

/** The `screenLayout` of a navigator whose pages may show below another one. A phone shields those by itself. */
export const coverablePage = ({ children }: { children: ReactElement }): ReactElement => children;
