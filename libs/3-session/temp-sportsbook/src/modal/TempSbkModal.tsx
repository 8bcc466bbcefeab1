/*
 * Draws the dialog for entering a namespace and a region, while the state and the rules come from
 * its hook. Typing updates the namespace, whose check decides both the message under the field and
 * whether Create can be pressed. Create and the keyboard's submit key share one handler.
 */
import { Body } from '@varantis/ui/Body';
import { Overlay } from '@varantis/ui/Overlay';
import { TextField } from '@varantis/ui/TextField';
import { View } from 'react-native';
import { RegionChoice } from './RegionChoice';
import { type TempSbkModalProps, useTempSBKModal } from './useTempSBKModal';

export function TempSbkModal(props: TempSbkModalProps) {
  // The submit key is not held back by the disabled button, so the handler itself has to refuse an
  // invalid namespace.
  const modal = useTempSBKModal(props);
  // The function given to onOpenChange takes no argument, so whatever change the overlay reports
  // is treated as closing.
  return (
    <Overlay
      open={modal.isModalVisible}
      size="lg"
      textAlign="left"
      onOpenChange={modal.resetStateAndCloseModal}
      content={{
        title: 'Create TempSBK',
        primaryCta: 'Create',
        primaryButton: { disabled: modal.isSubmitDisabled, onPress: modal.handleSubmit },
      }}
    >
      <View className="w-full gap-4">
        {modal.activeTempSBKUniverse ? <Body color="fg-moderate">Active: {modal.activeTempSBKUniverse}</Body> : null}
        <TextField
          label="Namespace"
          placeholder="3 to 20 letters, digits and hyphens"
          autoCapitalize="none"
          autoCorrect={false}
          value={modal.namespace}
          onChange={modal.setNamespace}
          onSubmitEditing={modal.handleSubmit}
          status={modal.validationError ? 'negative' : undefined}
          statusMessage={modal.validationError ?? undefined}
        />
        <RegionChoice
          value={modal.selectedCode}
          onChange={modal.setSelectedCode}
          dropdownVisible={modal.regionDropdownVisible}
          setDropdownVisible={modal.setRegionDropdownVisible}
        />
      </View>
    </Overlay>
  );
}
