export { Banner, BannerCta, type BannerProps, OddsBoostBadge, PlayoffsCluster } from './Banner';
