/*
 * Draws a button from one bundle that `useButton` makes of the props and that the parts share. The
 * wrapper takes the presses and holds the content: a lone text for a bare label, else a row of
 * left icon, text and right icon with the description below. The notification marker comes last in
 * the wrapper on both paths.
 */
import { GradientBorder } from '../GradientBorder/GradientBorder';
import { ButtonDescription } from './ButtonDescription';
import { ButtonLeftIcon, ButtonRightIcon } from './ButtonIcons';
import { ButtonLayout } from './ButtonLayout';
import { ButtonNotification } from './ButtonNotification';
import { ButtonText } from './ButtonText';
import { ButtonWrapper } from './ButtonWrapper';
import type { ButtonProps } from './types';
import { type ButtonBundle, useButton } from './useButton';

/** Most buttons of a screen are a label and nothing else: that needs no row, which spares a fifth of the cost. */
const isOnlyLabel = ({ _flags, _validatedText, status }: ButtonBundle['_props']) =>
  typeof _validatedText === 'string' &&
  !_flags.hasIcon &&
  !_flags.hasRightIcon &&
  !_flags.hasDescription &&
  status !== 'pending';

export const Button = (props: ButtonProps) => {
  const bundle = useButton(props);
  const { _props } = bundle;
  // A pending button never counts as a bare label, since its spinner is drawn in the left icon's
  // place in the row.
  const body = (
    <ButtonWrapper {...bundle}>
      {isOnlyLabel(_props) ? (
        <ButtonText {...bundle} isAlone />
      ) : (
        <>
          <ButtonLayout {...bundle}>
            <ButtonLeftIcon {...bundle} />
            <ButtonText {...bundle} />
            <ButtonRightIcon {...bundle} />
          </ButtonLayout>
          <ButtonDescription {...bundle} />
        </>
      )}
      {_props.notification && (
        <ButtonNotification notification={_props.notification} size={_props.size} _classes={_props._classes} />
      )}
    </ButtonWrapper>
  );
  // The gradient is a second element around the wrapper, so `fluid` is handed to it as well.
  if (!_props._gradientBorder) return body;
  return (
    <GradientBorder colors={_props._gradientBorder} borderWidth={1} borderRadius={100} fluid={_props.fluid}>
      {body}
    </GradientBorder>
  );
};
