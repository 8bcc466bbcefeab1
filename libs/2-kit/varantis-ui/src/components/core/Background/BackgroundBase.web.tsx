/*
 * In the browser the gradient is plain CSS, built whole by buildBackgroundStyles.
 */
import { View, type ViewStyle } from 'react-native';
import { type BackgroundBaseProps, buildBackgroundStyles } from './buildBackgroundStyles';

export const BackgroundBase = (props: BackgroundBaseProps) => (
  <View className="absolute inset-0" style={buildBackgroundStyles(props) as ViewStyle} />
);
