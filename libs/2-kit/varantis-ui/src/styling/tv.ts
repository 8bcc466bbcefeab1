import { createTV, type VariantProps } from 'tailwind-variants/lite';
import { mergeClasses } from './mergeClasses';

/**
 * The kit's builder of class tables. Rows apply in list order, the later class wins, and a class
 * marked "!" wins whatever the order. In a compound row null stands for "not set".
 */
export const tv = createTV({ twMerge: (classes) => mergeClasses(classes) });

export type { VariantProps };
