/*
 * Fills the place before the badge's words. Loading wins over an icon, and with neither nothing is
 * drawn, not even the wrapper with its margin.
 */
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Loading } from '../Loading/Loading';
import type { useBadge } from './useBadge';

type BadgeLeadingProps = Pick<
  ReturnType<typeof useBadge>['_props'],
  'loading' | 'type' | 'icon' | '_parts' | '_iconColor' | '_classes'
>;

/** Dots while the badge is loading, else its icon. */
export function BadgeLeading({ loading, type, icon, _parts, _iconColor, _classes }: BadgeLeadingProps) {
  if (loading) {
    return (
      <View className={_classes.icon()}>
        <Loading type="dots" size={_parts.loader} variant={type === 'strong' ? 'inverse' : 'subtle'} />
      </View>
    );
  }
  // A bare name and a record are brought to one shape; an empty name counts as no icon.
  const given = typeof icon === 'string' ? { name: icon } : icon;
  if (!given?.name) return null;
  // The order of the props matters: a record may override the colour, but `decorative` comes after
  // it and stays set.
  return (
    <View className={_classes.icon()}>
      <Icon color={_iconColor} {...given} size={(given.size ?? _parts.icon) as never} decorative />
    </View>
  );
}
