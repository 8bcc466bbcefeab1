/** A switch between a few views, as the casino's lists have it. */
export { GlowPillTabs } from './GlowPillTabs';
