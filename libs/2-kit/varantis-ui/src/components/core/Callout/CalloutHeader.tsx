/*
 * Draws the callout's top row: badge, icon or spinner, title and dismiss control. Each piece
 * depends on the resolved props, and the row disappears when none of them is wanted.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Badge } from '../Badge/Badge';
import { Icon } from '../Icon/Icon';
import { Loading } from '../Loading/Loading';
import { Heading } from '../Typography/Typography';
import { CloseControl } from './CloseControl';
import type { ResolvedCalloutProps } from './useCallout';

export const CalloutHeader = memo(function CalloutHeader({ _props }: { _props: ResolvedCalloutProps }) {
  const { title, showTitle, inline, showDismiss, _classes, _badgeConfig, _iconConfig, _isBusy, _titleColor } = _props;
  // When inline, CalloutCTA draws the control instead.
  const dismissable = !inline && showDismiss;
  if (!showTitle && !_badgeConfig && !_iconConfig && !_isBusy && !dismissable) return null;

  const icon = _iconConfig && (
    <View className={_classes.iconWrapper()}>
      <Icon {..._iconConfig} decorative />
    </View>
  );
  // Takes the icon's place while busy, but only beside a title. Without one, CalloutContent draws
  // the spinner.
  const spinner = (
    <View className={_classes.iconWrapper()}>
      <Loading variant="subtle" size="sm" />
    </View>
  );
  // Without a title an empty growing view fills the row, so the dismiss control still ends up at
  // the far side.
  return (
    <View className={_classes.header()}>
      {_badgeConfig && <Badge {..._badgeConfig} />}
      {showTitle ? (
        <>
          {_isBusy ? spinner : icon}
          <Heading size="md" color={_titleColor} className={_classes.titleText({ className: '-ml-px' })}>
            {title}
          </Heading>
        </>
      ) : (
        <>
          {icon}
          <View className="flex-grow" />
        </>
      )}
      {dismissable && (
        <View className={_classes.closeButtonWrapper()}>
          <CloseControl _props={_props} />
        </View>
      )}
    </View>
  );
});
