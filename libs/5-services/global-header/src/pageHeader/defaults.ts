/*
 * Holds the home page's header and a page background in the colour of the build's brand. The
 * background's colours are getters, worked out at each read; spreading the object copies them as
 * plain values.
 */
import { brandCode, type BrandCode } from '@varantis/core-buildtime-config';
import type { PageHeaderBackground, PageHeaderConfig } from './types';

export const HOME_HEADER: PageHeaderConfig = {
  showLogo: true,
  showBackButton: false,
  background: { gradient: 'none', fades: [] },
};

/**
 * The full Record makes the type check fail for a brand code without a colour.
 */
const BRAND_COLORS: Record<BrandCode, string> = { vrn: '#18493D', bq: '#0F2F6B', vog: '#431B66', qmk: '#263456' };

/** For pages without colours of a team or a league. */
export const UNBRANDED_PAGE_BACKGROUND: PageHeaderBackground = {
  get primaryColor() {
    return BRAND_COLORS[brandCode];
  },
  get secondaryColor() {
    return this.primaryColor;
  },
  gradient: 'horizontal',
  colorType: 'dark',
  fades: [{ preset: 'centerFade', width: 300 }],
};
