/*
 * Draws the dialog in which a namespace and a region are entered to create a TempSBK. It holds no
 * state: values, validation text, visibility and handlers come from `useTempSBKModal`, and each
 * input reports back to it. The keyboard's submit key and the Create button share `handleSubmit`,
 * while the Close button and the platform's own close request share `resetStateAndCloseModal`, so
 * neither way out leaves typed input behind.
 */
import { Button } from '@varantis/ui/Button';
import { Modal, Text, TextInput, View } from 'react-native';
import { RegionChoice } from './RegionChoice';
import { type TempSbkModalProps, useTempSBKModal } from './useTempSBKModal';

export function TempSbkModal(props: TempSbkModalProps) {
  // The same hook result also carries the region list's visibility, which `RegionChoice` receives
  // together with the selected code, so the hook can control both.
  const modal = useTempSBKModal(props);
  return (
    <Modal transparent animationType="fade" visible={modal.isModalVisible} onRequestClose={modal.resetStateAndCloseModal}>
      <View className="flex-1 items-center justify-center bg-black/50 p-4">
        <View className="w-full max-w-[400px] gap-3 bg-bg-layer-one p-4" role="dialog" aria-label="Create TempSBK">
          <Text className="text-fg-default" role="heading">
            Create TempSBK
          </Text>
          {modal.activeTempSBKUniverse && <Text className="text-fg-moderate">Active: {modal.activeTempSBKUniverse}</Text>}
          <TextInput
            className="min-h-[44px] border border-fg-moderate px-3 text-fg-default"
            accessibilityLabel="Namespace"
            placeholder="Namespace"
            autoCapitalize="none"
            autoCorrect={false}
            value={modal.namespace}
            onChangeText={modal.setNamespace}
            onSubmitEditing={modal.handleSubmit}
          />
          {modal.validationError && (
            <Text className="text-status-negative" role="alert">
              {modal.validationError}
            </Text>
          )}
          <RegionChoice
            value={modal.selectedCode}
            onChange={modal.setSelectedCode}
            dropdownVisible={modal.regionDropdownVisible}
            setDropdownVisible={modal.setRegionDropdownVisible}
          />
          <Button text="Create" fluid disabled={modal.isSubmitDisabled} onPress={modal.handleSubmit} />
          <Button text="Close" type="minimal" fluid onPress={modal.resetStateAndCloseModal} />
        </View>
      </View>
    </Modal>
  );
}
