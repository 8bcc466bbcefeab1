import { withUniwind } from 'uniwind';

/** Lets a component from elsewhere take `className`, which becomes its `style`. */
export const styled = withUniwind;
