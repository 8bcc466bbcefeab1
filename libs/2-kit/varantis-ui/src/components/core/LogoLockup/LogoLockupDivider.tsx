/*
 * Draws one line between logos as a bare view, whose props all come from `getDividerProps`.
 */
import { View } from 'react-native';
import type { DividerConfig } from './types';
import type { GetDividerProps } from './useLogoLockup';

export const LogoLockupDivider = ({
  config,
  getDividerProps,
}: {
  config: DividerConfig;
  getDividerProps: GetDividerProps;
}) => <View {...getDividerProps(config)} />;
