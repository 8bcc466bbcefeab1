/*
 * Draws the links between surfaces, the current one bold and underlined. The items come from the
 * global header config, pass the casino filter, and get their press action and mark from
 * useGlobalHeaderNav.
 */
import { Link } from '@varantis/ui/Link';
import { View } from 'react-native';
import { globalHeaderConfig } from '../globalHeaderConfig';
import { useCasinoNavVisibility } from '../surfaces/useCasinoNavVisibility';
import { useGlobalHeaderNav } from '../surfaces/useGlobalHeaderNav';

/** The way between sportsbook, casino and rewards. */
export function SurfaceSwitch() {
  const hasCasino = useCasinoNavVisibility();
  // The list may change length between renders, since useGlobalHeaderNav calls its hooks outside
  // its loop over the items.
  const items = useGlobalHeaderNav(globalHeaderConfig.navItems.filter(({ id }) => id !== 'casino' || hasCasino));
  return (
    <View role="navigation" aria-label="Main" className="flex-row items-center gap-md">
      {items.map(({ id, label, onPress, selected }) => (
        <Link
          key={id}
          testID={`surface-${id}`}
          current={selected}
          size={selected ? 'sm-bold' : 'sm'}
          color="fg-global-white"
          className={`border-b-2 ${selected ? 'border-fg-global-white' : 'border-transparent'}`}
          onPress={onPress}
        >
          {label}
        </Link>
      ))}
    </View>
  );
}
