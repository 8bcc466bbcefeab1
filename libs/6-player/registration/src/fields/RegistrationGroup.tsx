import { cx } from '@varantis/ui/styling';
import { View, type ViewProps } from 'react-native';

/** A part of a step, with the inset that all parts have. */
export const RegistrationGroup = ({ className, ...rest }: ViewProps & { className?: string }) => (
  <View {...rest} className={cx('px-lg pt-lg', className)} />
);
