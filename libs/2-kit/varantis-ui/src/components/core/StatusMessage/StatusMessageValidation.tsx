/*
 * Draws the details of a field as a wrapping row inside one polite live region, so that a change
 * can be announced without interrupting. The list is read through `useObservableProp`, and each
 * entry becomes a `StatusMessageDetail`.
 */
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { useObservableProp } from '../../../hooks/useObservableProp';
import type { ObservableProp } from '../../../hooks/useObservableProp';
import type { FieldSize } from '../Label/types';
import { StatusMessageDetail } from './StatusMessageDetail';
import type { StatusMessageDetailProps } from './StatusMessageDetail';
import { StatusMessageValidationStyles } from './StatusMessageStyles';

interface StatusMessageValidationProps extends Pick<ViewProps, 'id' | 'className' | 'style' | 'aria-live'> {
  details?: ObservableProp<StatusMessageDetailProps[] | undefined>;
  /**
   * Applies to each detail that brings no size of its own.
   */
  size?: FieldSize;
  role?: string;
}

/** The requirements of a field, each marked met or not met. */
export const StatusMessageValidation = ({
  details,
  size = 'lg',
  id,
  className,
  style,
  role = 'status',
  'aria-live': ariaLive = 'polite',
}: StatusMessageValidationProps) => {
  // Read before the early return, since hooks must run in the same order on each render.
  const list = useObservableProp(details);
  // A missing and an empty list both draw nothing, not even the container with its gap.
  if (!list?.length) return null;
  // The index in the key keeps two details with the same label apart.
  return (
    <View
      id={id}
      nativeID={id}
      className={StatusMessageValidationStyles().container({ class: className })}
      style={style}
      role={role as ViewProps['role']}
      aria-live={ariaLive}
    >
      {list.map((detail, index) => (
        <StatusMessageDetail
          key={`${index}-${detail.label}`}
          label={detail.label}
          state={detail.state}
          size={detail.size ?? size}
        />
      ))}
    </View>
  );
};
