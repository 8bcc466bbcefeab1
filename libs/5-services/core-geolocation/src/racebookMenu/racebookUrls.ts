import { getSettings } from '@varantis/core-buildtime-config';

export const racebookConfig = {
  /** The racebook's page for use inside the app; empty where there is none. */
  get extensionUrl() {
    return getSettings().racebookExtensionUrl;
  },
};

export const defaultRacebookUrl = (): string => `${getSettings().mainWebOrigin}/racebook`;

export function ZKTR_PROMO_URL(code: string): string {
  const { pokerWebOrigin, pokerPromoSourceId } = getSettings();
  const encoded = encodeURIComponent(code);
  return `${pokerWebOrigin}/promotions/sports-welcome-offer-vip/${encoded}/?sr=${pokerPromoSourceId}&s=${encoded}`;
}
