/*
 * Chooses the header's navigation items and sign-in labels by the brand and edition of the build.
 * Both are getters, so the choice is made at each read and not once when the module loads.
 */
import { getBrand, isCasinoOnly, type BrandId } from '@varantis/core-buildtime-config';
import { type AuthLabels, BQ_AUTH_LABELS, VOG_AUTH_LABELS, VRN_AUTH_LABELS } from './auth/authLabels';
import { CASINO_NAV_ITEMS, SBK_NAV_ITEMS, type SurfaceItem } from './surfaces/surfaceItems';

const labelsOfBrands: Partial<Record<BrandId, AuthLabels>> = {
  'brockfield-nevada': BQ_AUTH_LABELS,
  'varantis-orlenza-online': VOG_AUTH_LABELS,
  'quenmark-online-casino': VOG_AUTH_LABELS,
};

/** What the edition fixes of the header. */
export const globalHeaderConfig = {
  get navItems(): readonly SurfaceItem[] {
    return isCasinoOnly ? CASINO_NAV_ITEMS : SBK_NAV_ITEMS;
  },
  get authLabels(): AuthLabels {
    // A brand that has no entry in the partial table gets the VRN labels.
    return labelsOfBrands[getBrand()] ?? VRN_AUTH_LABELS;
  },
  authButtonTypes: { loginButtonType: 'primary', joinButtonType: 'ghost' },
} as const;
