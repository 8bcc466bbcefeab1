import type { ReactNode } from 'react';
import type { TypographyProps } from '../Typography/useTypography';

export type FieldSize = 'md' | 'lg' | 'xl';

export interface LabelElementProps {
  htmlFor?: string;
  children: ReactNode;
}

export interface LabelProps extends Omit<TypographyProps, 'size'> {
  /** Wins over the children. */
  label?: ReactNode;
  size?: FieldSize;
  textSize?: TypographyProps['size'];
  labelId?: string;
  htmlFor?: string;
  /** The id of the labelled control, where `htmlFor` is not given. */
  inputId?: string;
}
