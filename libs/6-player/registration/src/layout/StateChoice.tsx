/*
 * Asks which state the player is in, on a page that fills its parent, and offers the way out in
 * its header. JurisdictionPicker gets no callback here, so the chosen state doesn't pass through
 * this component.
 */
import { dismissToHome } from '@varantis/identity/exits';
import { useInsets } from '@varantis/ui/Layer';
import { JurisdictionPicker } from '@varantis/login/JurisdictionPicker';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ExitOnlyHeader } from '../container/ExitOnlyHeader';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';

/** An account is opened for one state, whose law decides the steps. */
export function StateChoice() {
  const router = useRouter();
  // The content starts 96 below the top inset, which leaves room for the header: an inset of 47
  // gives a padding of 143.
  const { top } = useInsets();
  return (
    <View className="items-center bg-bg-default px-lg" style={[StyleSheet.absoluteFill, { paddingTop: top + 96 }]}>
      <InstructionalHeading>Where do you play?</InstructionalHeading>
      <InstructionalSubheading className="mb-lg text-center">
        Choose the state that you are in to open your account there.
      </InstructionalSubheading>
      <JurisdictionPicker accessibilityLabel="Select state" />
      <ExitOnlyHeader isFirst onBack={() => {}} onExit={() => dismissToHome(router)} />
    </View>
  );
}
