/*
 * Shows the odds settings in a centred card over a dimmed page. It keeps no open state: the
 * backdrop, the close button and the layer's close request all call `onClose`, and the parent has
 * to stop rendering it.
 */
import { OddsSettingsView } from '@varantis/betslip-data/oddsSettings';
import { ModalCloseButton } from '@varantis/modal-shell';
import { Layer } from '@varantis/ui/Layer';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { ScrollView, useWindowDimensions, View } from 'react-native';

/**
 * Both the card's width and its least height.
 */
const CARD_SIZE = 420;

export function OddsSettingsModal({ onClose }: { onClose: () => void }) {
  // The card may grow until 120 of the window's height remain: up to 780 in a window of 900. At
  // 500 the 420 wins over 380, so the maximum never falls below the minimum.
  const { height } = useWindowDimensions();
  return (
    <Layer active onRequestClose={onClose}>
      <View className="absolute inset-0 items-center justify-center">
        <Pressable
          role="button"
          accessibilityLabel="Close odds settings"
          tabIndex={-1}
          className="absolute inset-0 cursor-default bg-black/50"
          onPress={onClose}
        />
        <View
          role="dialog"
          aria-modal
          aria-label="Odds Settings"
          className="max-w-[95%] overflow-hidden rounded-xl bg-bg-default shadow-lg"
          style={{ width: CARD_SIZE, minHeight: CARD_SIZE, maxHeight: Math.max(CARD_SIZE, height - 120) }}
        >
          <View className="flex-row items-center justify-between pt-md pr-sm pl-lg">
            <Body size="lg-bold" color="fg-default" role="heading" aria-level={2}>
              Odds Settings
            </Body>
            <ModalCloseButton onPress={onClose} />
          </View>
          <ScrollView contentContainerClassName="px-lg pb-lg">
            <OddsSettingsView />
          </ScrollView>
        </View>
      </View>
    </Layer>
  );
}
