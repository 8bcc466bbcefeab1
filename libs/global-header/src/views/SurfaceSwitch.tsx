/*
 * Draws the header's navigation items as links and marks the selected one. The configured list is
 * first cut by the casino's visibility, then the navigation hook supplies each item's press
 * handler and selected state.
 */
import { Body } from '@varantis/ui/Typography';
import { Pressable, View } from 'react-native';
import { globalHeaderConfig } from '../globalHeaderConfig';
import { useCasinoNavVisibility } from '../surfaces/useCasinoNavVisibility';
import { useGlobalHeaderNav } from '../surfaces/useGlobalHeaderNav';

/** The way between sportsbook, casino and rewards. */
export function SurfaceSwitch() {
  const hasCasino = useCasinoNavVisibility();
  // Just the item with id 'casino' depends on the visibility; the others pass the filter either
  // way.
  const items = useGlobalHeaderNav(globalHeaderConfig.navItems.filter(({ id }) => id !== 'casino' || hasCasino));
  // Both states have a bottom border of the same width, transparent when not selected, so a change
  // of selection does not move the label.
  return (
    <View role="navigation" aria-label="Main" className="flex-row items-center gap-md">
      {items.map(({ id, label, onPress, selected }) => (
        <Pressable
          key={id}
          testID={`surface-${id}`}
          role="link"
          {...{ 'aria-current': selected ? 'page' : undefined }}
          className={`min-h-11 justify-center border-b-2 ${selected ? 'border-fg-global-white' : 'border-transparent'}`}
          onPress={onPress}
        >
          <Body size={selected ? 'sm-bold' : 'sm'} color="fg-global-white">
            {label}
          </Body>
        </Pressable>
      ))}
    </View>
  );
}
