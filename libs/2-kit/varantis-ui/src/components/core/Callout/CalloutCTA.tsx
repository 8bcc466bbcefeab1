/*
 * Draws the row of actions, secondary before primary, and closes it with the dismiss control when
 * inline.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Button } from '../Button/Button';
import { CloseControl } from './CloseControl';
import type { ResolvedCalloutProps } from './useCallout';

export const CalloutCTA = memo(function CalloutCTA({ _props }: { _props: ResolvedCalloutProps }) {
  const { showPrimaryCta, showSecondaryCta, inline, showDismiss, _classes } = _props;
  // CalloutHeader tests for the opposite of inline, so the control is never drawn twice.
  const dismissable = inline && showDismiss;
  // An empty row would still add its top margin.
  if (!showPrimaryCta && !showSecondaryCta && !dismissable) return null;
  return (
    <View className={_classes.ctaContainer()}>
      {showSecondaryCta && <Button {..._props._secondaryCtaProps} />}
      {showPrimaryCta && <Button {..._props._primaryCtaProps} />}
      {dismissable && <CloseControl _props={_props} />}
    </View>
  );
});
