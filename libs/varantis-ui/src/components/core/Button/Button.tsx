/*
 * Assembles a button from its parts. `useButton` runs once and its bundle is spread into the
 * parts, so they share one interaction state and one set of resolved props and classes.
 */
import { GradientBorder } from '../GradientBorder/GradientBorder';
import { ButtonDescription } from './ButtonDescription';
import { ButtonLeftIcon, ButtonRightIcon } from './ButtonIcons';
import { ButtonLayout } from './ButtonLayout';
import { ButtonNotification } from './ButtonNotification';
import type { ButtonProps } from './types';
import { ButtonText } from './ButtonText';
import { ButtonWrapper } from './ButtonWrapper';
import { useButton } from './useButton';

export const Button = (props: ButtonProps) => {
  const bundle = useButton(props);
  const { _props } = bundle;
  const body = (
    <ButtonWrapper {...bundle}>
      <ButtonLayout {...bundle}>
        <ButtonLeftIcon {...bundle} />
        <ButtonText {...bundle} />
        <ButtonRightIcon {...bundle} />
      </ButtonLayout>
      <ButtonDescription {...bundle} />
      <ButtonNotification notification={_props.notification} size={_props.size} _classes={_props._classes} />
    </ButtonWrapper>
  );
  // A gradient can't be drawn as a plain border colour here, so it becomes a frame around the
  // body. The frame gets `fluid` too, since it is then the outermost element that must stretch.
  if (!_props._gradientBorder) return body;
  return (
    <GradientBorder colors={_props._gradientBorder} borderWidth={1} borderRadius={100} fluid={_props.fluid}>
      {body}
    </GradientBorder>
  );
};
