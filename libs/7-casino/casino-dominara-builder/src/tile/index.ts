/** The way into the tier game, for a place among the rewards. */
export { DominaraBuilderEntryTileFeature } from './DominaraBuilderEntryTileFeature';
