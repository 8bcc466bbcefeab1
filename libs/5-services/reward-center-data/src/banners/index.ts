/** The banners on the sportsbook's pages, and how a player joins a promotion from one. */
export { BANNER_LAYOUT, type PageBanner } from './banner';
export { getMapsFromBanners, shownBanners } from './rules';
export { refetchBanners, useBannersQuery } from './useBannersQuery';
export { useOptInBannerMutation } from './useOptInBannerMutation';
