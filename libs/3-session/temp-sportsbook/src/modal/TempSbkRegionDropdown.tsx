/*
 * Shows the region list in a layer over the screen: a dimmed backdrop with a scrolling panel on
 * top. It holds no state; the parent supplies the visibility and the selected code. Picking a row,
 * pressing the backdrop and the layer's own close request all end in onClose.
 */
import { allSportsbookJurisdictions, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { Layer } from '@varantis/ui/Layer';
import { ListRow } from '@varantis/ui/ListRow';
import { Pressable } from '@varantis/ui/Pressable';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

interface TempSbkRegionDropdownProps {
  visible: boolean;
  /**
   * Also called after a pick, so it doesn't mean that nothing was chosen.
   */
  onClose: () => void;
  selectedCode: string;
  onSelect: (code: string) => void;
}

export function TempSbkRegionDropdown({ visible, onClose, selectedCode, onSelect }: TempSbkRegionDropdownProps) {
  // Rendering nothing unmounts the layer, so the fade-in plays again at the next opening.
  if (!visible) return null;
  return (
    <Layer active onRequestClose={onClose}>
      <Animated.View accessibilityViewIsModal entering={FadeIn} style={styles.stage}>
        {/* Beside the panel, not around it: touches inside the panel never reach it. */}
        <Pressable
          className="absolute inset-0 bg-black/50"
          onPress={onClose}
          role="button"
          accessibilityLabel="Close"
        />
        <View className="w-[80%] min-h-[280px] max-h-[400px] overflow-hidden rounded-lg bg-bg-layer-one">
          <ScrollView>
            {allSportsbookJurisdictions.map((code) => {
              const name = toJurisdictionDisplayName(code);
              // The row's tick is turned off, so text and background colour mark the selected
              // region. A code that isn't in the list leaves every row unmarked.
              const selected = code === selectedCode;
              return (
                <ListRow
                  key={code}
                  label={name}
                  accessibilityLabel={`Select ${name}`}
                  selected={selected}
                  tick={false}
                  showDivider={false}
                  labelProps={{ size: 'md', color: selected ? 'fg-inverse' : 'fg-default', className: 'text-center' }}
                  className={selected ? 'min-h-11 bg-bg-primary' : 'min-h-11'}
                  onPress={() => {
                    // The choice is reported before the list asks to close. Pressing the region
                    // that is already selected reports it again.
                    onSelect(code);
                    onClose();
                  }}
                />
              );
            })}
          </ScrollView>
        </View>
      </Animated.View>
    </Layer>
  );
}

/**
 * The stage fills the layer and centres the panel; the backdrop is positioned absolutely and so
 * doesn't push the panel aside.
 */
const styles = StyleSheet.create({ stage: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
