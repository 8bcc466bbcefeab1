import type { LabelElementProps } from './types';

/** A real label: a press on it focuses the field, and browsers and password managers find it. */
export const LabelElement = ({ htmlFor, children }: LabelElementProps) => (
  <label htmlFor={htmlFor} style={{ display: 'flex' }}>
    {children}
  </label>
);
