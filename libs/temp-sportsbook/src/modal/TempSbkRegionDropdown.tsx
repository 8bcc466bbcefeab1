/*
 * Shows the jurisdictions as a scrolling list in a modal of its own and reports the code that is
 * pressed. Visibility and selection both belong to the caller, so nothing changes on screen until
 * it passes new props.
 */
import { allSportsbookJurisdictions, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { Modal, Pressable, ScrollView, Text, View } from 'react-native';

export interface TempSbkRegionDropdownProps {
  visible: boolean;
  onClose: () => void;
  /**
   * Compared with `===` against the jurisdiction codes, not the display names. A value that
   * matches none simply leaves every row unhighlighted.
   */
  selectedCode: string;
  onSelect: (code: string) => void;
}

export function TempSbkRegionDropdown({ visible, onClose, selectedCode, onSelect }: TempSbkRegionDropdownProps) {
  return (
    <Modal transparent animationType="fade" visible={visible} onRequestClose={onClose}>
      <View className="flex-1 items-center justify-center">
        {/* Beside the panel, not around it: touches inside the panel never reach it. */}
        <Pressable className="absolute inset-0 bg-black/50" onPress={onClose} accessibilityLabel="Close" />
        <View className="w-[80%] min-h-[280px] max-h-[400px] overflow-hidden rounded-lg bg-bg-layer-one">
          <ScrollView>
            {allSportsbookJurisdictions.map((code) => {
              const name = toJurisdictionDisplayName(code);
              const selected = code === selectedCode;
              return (
                <Pressable
                  key={code}
                  role="button"
                  aria-selected={selected}
                  accessibilityLabel={`Select ${name}`}
                  className={`min-h-[44px] items-center justify-center ${selected ? 'bg-bg-primary' : ''}`}
                  onPress={() => {
                    // The choice is reported before the close request, so `onSelect` need not
                    // close the list itself. Pressing the row already selected reports its code
                    // again.
                    onSelect(code);
                    onClose();
                  }}
                >
                  <Text className={selected ? 'text-center text-fg-inverse' : 'text-center text-fg-default'}>
                    {name}
                  </Text>
                </Pressable>
              );
            })}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}
