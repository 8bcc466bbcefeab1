/*
 * Renders a fixed "Header" text in a padded row and passes other view props through.
 */
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { Body } from '../Typography/Typography';

/**
 * Without the empty default, a missing className would end up as the word "undefined" in the class
 * list.
 */
const useHeader = ({ className = '', ...rest }: ViewProps) => ({
  _props: { ...rest, className, headerClasses: 'vui__header w-full flex-row items-center px-4 py-3' },
});

/** Holds a header's place; the app's own headers stand elsewhere. */
export const Header = (props: ViewProps) => {
  const { headerClasses, className, ...rest } = useHeader(props)._props;
  return (
    <View {...rest} className={`${headerClasses} ${className}`.trim()}>
      <Body>Header</Body>
    </View>
  );
};
