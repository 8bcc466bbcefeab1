import { brandCode } from '@varantis/core-buildtime-config';
import type { PageHeaderBackground, PageHeaderConfig } from './types';

export const HOME_HEADER: PageHeaderConfig = {
  showLogo: true,
  showBackButton: false,
  background: { gradient: 'none', fades: [] },
};

/** For pages without colours of a team or a league. */
export const UNBRANDED_PAGE_BACKGROUND: PageHeaderBackground = {
  get primaryColor() {
    return brandCode === 'bq' ? '#0F2F6B' : '#18493D';
  },
  get secondaryColor() {
    return this.primaryColor;
  },
  gradient: 'horizontal',
  colorType: 'dark',
  fades: [{ preset: 'centerFade', width: 300 }],
};
