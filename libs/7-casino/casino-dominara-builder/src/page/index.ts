/** The page of the tier game. */
export { DominaraBuilderScreen } from './DominaraBuilderScreen';
