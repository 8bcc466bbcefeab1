/** For the sports pages, which load nothing else of the rewards. */
export { BonusesBanner } from './BonusesBanner';
