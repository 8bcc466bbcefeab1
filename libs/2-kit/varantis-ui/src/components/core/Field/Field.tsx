import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { Description } from '../Description/Description';
import type { DescriptionProps } from '../Description/Description';
import { Label } from '../Label/Label';
import type { FieldSize, LabelProps } from '../Label/types';
import { StatusMessage } from '../StatusMessage/StatusMessage';
import type { MessageStatus } from '../StatusMessage/useStatusMessage';
import { FieldStyles } from './FieldStyles';

export interface FieldProps extends ViewProps {
  label?: ReactNode;
  labelTextSize?: LabelProps['textSize'];
  description?: DescriptionProps['description'];
  status?: MessageStatus;
  statusMessage?: ReactNode;
  size?: FieldSize;
  /** The input lays its label over its own frame, so the frame draws none. */
  hasInsetLabel?: boolean;
  inputId?: string;
  labelId?: string;
  descriptionId?: string;
  statusMessageId?: string;
  children?: ReactNode;
}

/** The frame of a form field: label and description above the control, status message below. */
export const Field = ({
  label,
  labelTextSize,
  description,
  status,
  statusMessage,
  size = 'lg',
  hasInsetLabel = false,
  inputId,
  labelId,
  descriptionId,
  statusMessageId,
  className,
  children,
  ...rest
}: FieldProps) => {
  const classes = FieldStyles({ size });
  return (
    <View {...rest} className={classes.container({ class: className })}>
      {label && !hasInsetLabel ? (
        <Label label={label} labelId={labelId} inputId={inputId} size={size} textSize={labelTextSize} />
      ) : null}
      <Description
        description={description}
        id={descriptionId}
        size={size}
        className={hasInsetLabel ? classes.descriptionWithInsetLabel() : undefined}
      />
      {children}
      <StatusMessage
        id={statusMessageId}
        text={statusMessage}
        status={status}
        textSize="body-sm"
        // A status that appears together with its element is often not read out; an alert is.
        role={status === 'negative' ? 'alert' : 'status'}
      />
    </View>
  );
};
