/*
 * Turns the props of a field group into what its parts render: a class string for each slot and
 * the list of ids that describe the group.
 */
import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import type { FieldSize } from '../Label/types';
import { FieldGroupStyles } from './FieldGroupStyles';

export interface FieldGroupProps extends Omit<ViewProps, 'role'> {
  /**
   * Widened to any string, which is why the component casts it back for the view.
   */
  role?: string;
  ariaLabel?: string;
  label?: ReactNode;
  description?: ReactNode;
  error?: ReactNode;
  labelId?: string;
  errorId?: string;
  descriptionId?: string;
  size?: FieldSize;
}

export const useFieldGroup = ({ className, size = 'lg', ...props }: FieldGroupProps) => {
  const styles = FieldGroupStyles({ size });
  // An id counts only while its text is there, as its element isn't drawn otherwise. With ids d
  // and e, both texts give "d e", the error alone gives "e", and neither gives an empty string,
  // which becomes undefined below.
  const describedBy = [props.description && props.descriptionId, props.error && props.errorId]
    .filter(Boolean)
    .join(' ');
  return {
    $state: {},
    _props: {
      ...props,
      size,
      _classes: {
        container: styles.container({ class: className }),
        labelContainer: styles.labelContainer(),
        labelText: styles.labelText(),
        descriptionText: styles.descriptionText(),
        contentContainer: styles.contentContainer(),
        errorContainer: styles.errorContainer(),
      },
      _describedBy: describedBy || undefined,
    },
  };
};
