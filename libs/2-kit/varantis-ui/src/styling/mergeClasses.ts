import { extendTailwindMerge } from 'tailwind-merge';
import { radiusScale, spacingScale } from '../theme/tables/scale';
import { typeScale } from '../theme/tables/typeScale';

const typeClasses = Object.entries(typeScale).flatMap(([variant, levels]) =>
  Object.keys(levels).flatMap((level) => [`${variant}-${level}`, `${variant}-${level}-bold`]),
);

/**
 * Drops the earlier of two classes that set the same property. The stock merger doesn't know the
 * kit's steps: it would keep "p-sm" beside "p-4" and let the order in the stylesheet decide.
 */
export const mergeClasses = extendTailwindMerge<'kit-type'>({
  extend: {
    theme: { spacing: Object.keys(spacingScale), radius: Object.keys(radiusScale) },
    classGroups: { 'kit-type': typeClasses },
    conflictingClassGroups: {
      'kit-type': ['font-size', 'leading', 'font-family', 'font-weight', 'tracking'],
      'font-size': ['kit-type'],
    },
  },
});
