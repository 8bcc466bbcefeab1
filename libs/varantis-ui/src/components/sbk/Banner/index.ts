export { Banner, BannerCta, type BannerCtaProps, type BannerProps, OddsBoostBadge, PlayoffsCluster } from './Banner';
