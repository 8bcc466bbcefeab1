/*
 * Draws a field's label as a bold Heading inside the element that ties it to its control.
 */
import { Heading } from '../Typography/Typography';
import type { TypographyProps } from '../Typography/useTypography';
import { LabelElement } from './LabelElement';
import type { LabelProps } from './types';
import { useLabel } from './useLabel';

export const Label = (props: LabelProps) => {
  // The names taken out here must not reach Heading through `rest`. Unless `textSize` is given,
  // size 'lg' becomes 'lg-bold'.
  const { label, children, size, textSize, labelId, htmlFor, inputId, className, _htmlFor, _labelClass, ...rest } =
    useLabel(props)._props;
  return (
    <LabelElement htmlFor={_htmlFor}>
      <Heading
        {...rest}
        id={labelId}
        nativeID={labelId}
        size={textSize ?? (`${size}-bold` as TypographyProps['size'])}
        className={className}
      >
        {label ?? children}
      </Heading>
    </LabelElement>
  );
};
