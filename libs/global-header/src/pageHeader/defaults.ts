import type { PageHeaderBackground, PageHeaderConfig } from './types';

export const HOME_HEADER: PageHeaderConfig = {
  showLogo: true,
  showBackButton: false,
  background: { gradient: 'none', fades: [] },
};

/** For pages without colours of a team or a league. */
export const UNBRANDED_PAGE_BACKGROUND: PageHeaderBackground = {
  primaryColor: '#18493D',
  secondaryColor: '#18493D',
  gradient: 'horizontal',
  colorType: 'dark',
  fades: [{ preset: 'centerFade', width: 300 }],
};
