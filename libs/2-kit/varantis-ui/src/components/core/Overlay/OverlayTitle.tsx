/*
 * Draws the head of the content: subtitle, icon and title from top to bottom, then a dividing
 * line. With none of them the whole group is left out, since even an empty box would take up a gap
 * in the column. The heading carries the identifier by which a browser names the panel.
 */
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Icon } from '../Icon/Icon';
import { Heading } from '../Typography/Typography';
import { OverlayBox } from './OverlayBody';
import { useOverlayContext } from './OverlayContext';

export function OverlayTitle() {
  const { content, showBack, showNavBar, showClose, stayOpen, headerDivider, _classes, _computedIds } =
    useOverlayContext();
  const { subtitle, icon, title } = content;
  // The value `none` means the same as no divider at all.
  const hasDivider = Boolean(headerDivider && headerDivider !== 'none');
  if (!subtitle && !icon && !title && !hasDivider) return null;
  const isBelowNavRow = Boolean(showBack || showNavBar || (showClose && !stayOpen));
  return (
    <View className={_classes.titleGroup}>
      <OverlayBox>{subtitle}</OverlayBox>
      {icon ? <Icon {...icon} /> : null}
      {title ? (
        <Heading
          size="xl-bold"
          accessibilityRole="header"
          className={cx(_classes.text, isBelowNavRow && 'pt-xs')}
          {..._computedIds.titleId}
        >
          {title}
        </Heading>
      ) : null}
      {hasDivider ? <View className={cx(_classes.divider, 'mt-xs')} /> : null}
    </View>
  );
}
