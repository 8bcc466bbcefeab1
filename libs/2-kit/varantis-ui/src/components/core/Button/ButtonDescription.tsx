/*
 * Draws the line under the label from a plain node or from an object with a `text`, and nothing
 * when there is no content.
 */
import { isValidElement, type ReactNode } from 'react';
import { Body } from '../Typography/Typography';
import type { TypographySize } from '../Typography/typographyMap';
import type { ButtonBundle } from './useButton';

const hasText = (value: unknown): value is { text: string } =>
  typeof value === 'object' && value !== null && 'text' in value;

export const ButtonDescription = ({ _props }: ButtonBundle) => {
  const { _classes, _flags, _descriptionProps, description, readableToken } = _props;
  if (!_flags.hasDescription || !description) return null;
  const content = !isValidElement(description) && hasText(description) ? description.text : (description as ReactNode);
  if (!content) return null;
  // An explicit colour drives out the classes that set one, so they cannot compete with it:
  // 'text-status-alert' is cut, 'text-center' stays. A size such as 'body-sm' is cut down to 'sm'.
  const { descriptionSize = 'xs', descriptionColor } = _descriptionProps;
  return (
    <Body
      size={descriptionSize.replace(/^(body|heading|display)-/, '') as TypographySize}
      color={readableToken ?? descriptionColor}
      className={
        readableToken || descriptionColor
          ? _classes.description.replace(/(^|\s)\S*text-(fg|status)\S*/g, '')
          : _classes.description
      }
    >
      {content}
    </Body>
  );
};
