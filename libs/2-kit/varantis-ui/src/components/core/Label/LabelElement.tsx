import type { LabelElementProps } from './types';

/** The phone ties a label to its field by id alone, so there is no element of its own. */
export const LabelElement = ({ children }: LabelElementProps) => children;
