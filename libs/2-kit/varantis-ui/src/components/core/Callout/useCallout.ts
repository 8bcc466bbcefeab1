/*
 * Resolves the props of a callout into what its view draws: flags with their defaults, class
 * names, container style, and the props for icon, badge and buttons. No state is kept here, so a
 * hidden callout is simply the same result with `_show` false, other classes and no pointer
 * events. Defaults are filled in first, then each colour and icon is looked up by status unless
 * the caller gave its own.
 */
import { Platform } from 'react-native';
import { CalloutStyles, statusDescColorMap, statusIconMap, statusTitleColorMap } from './calloutStyles';
import type { CalloutProps } from './types';

export function useCallout(props: CalloutProps) {
  const {
    status = 'default',
    variant = 'default',
    inline = false,
    visible = true,
    animation = true,
    position = 'relative',
    indentDescription = false,
    showIcon = true,
    showDismiss = false,
    withArrow = false,
    keepAlive = false,
    title,
    description,
    badge,
    icon,
    primaryCta,
    secondaryCta,
    onClose,
    style,
  } = props;
  // An empty title counts as no title, so setting `showTitle` alone cannot bring up an empty line.
  const showTitle = Boolean(title) && props.showTitle !== false;
  const showDescription = Boolean(description) && props.showDescription !== false;
  const ofStatus = statusIconMap[status];
  const _titleColor = statusTitleColorMap[status];
  // A given `icon` replaces only the name; its colour still comes from the status, or from the
  // title colour where the status has none.
  const iconName = icon ?? ofStatus?.name;
  // A pending callout has no icon, even when one is given: `_isBusy` takes over under the same
  // `showIcon` flag.
  const hasIcon = showIcon && status !== 'pending' && iconName !== undefined;
  return {
    _props: {
      ...props,
      status,
      inline,
      keepAlive,
      withArrow,
      showIcon,
      showDismiss,
      showTitle,
      showDescription,
      // An action is there when it is described, unless the caller says otherwise.
      showPrimaryCta: primaryCta !== undefined && props.showPrimaryCta !== false,
      showSecondaryCta: secondaryCta !== undefined && props.showSecondaryCta !== false,
      _show: visible,
      _isBusy: status === 'pending' && showIcon,
      _classes: CalloutStyles({
        status,
        variant,
        inline,
        visible,
        animation,
        position,
        indentDescription,
        _isWeb: Platform.OS === 'web',
      }),
      _containerStyle: [
        // The arrow hangs outside the box, which would cut it off.
        withArrow && ({ overflow: 'visible' } as const),
        !visible && ({ pointerEvents: 'none' } as const),
        style,
      ],
      _iconConfig: hasIcon ? { name: iconName, color: ofStatus?.color ?? _titleColor, size: 'md' as const } : undefined,
      _badgeConfig: badge,
      _titleColor,
      _descColor: props.descriptionColor ?? statusDescColorMap[status],
      _closeIconColor: _titleColor,
      _primaryCtaProps: { size: 'sm' as const, type: 'primary' as const, ...primaryCta },
      _secondaryCtaProps: { size: 'sm' as const, type: 'secondary' as const, ...secondaryCta },
      // Present even without `onClose`, so the caller of it needs no check.
      handleClose: () => onClose?.(),
    },
  };
}

/**
 * Derived from the hook, so a key added to `_props` reaches the type by itself.
 */
export type ResolvedCalloutProps = ReturnType<typeof useCallout>['_props'];
