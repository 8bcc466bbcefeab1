/*
 * Tells a player whose identity couldn't be confirmed what is closed to them, and offers two ways
 * on: a chat with support, or the shared exit that the page for documents under review uses too.
 * The guard has to agree before either button shows.
 */
import { getBrandWords } from '@varantis/core-buildtime-config';
import { useLiveChat } from '@varantis/live-chat';
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { exitAfterRegistration } from '../exits/exits';
import { useKycGuard } from './useKycGuard';
import { VerificationNews } from './VerificationNews';
import { Waiting } from './Waiting';

export function RejectedScreen() {
  const router = useRouter();
  // The chat gets a topic of its own, "verification-rejected", apart from the one used when
  // another picture is needed.
  const { openChat } = useLiveChat();
  if (!useKycGuard()) return <Waiting />;
  return (
    <VerificationNews
      icon="icon_ui_warning"
      title="We're unable to verify your identity"
      text={`You won't be able to ${getBrandWords().wager}, deposit, or withdraw until you provide more information. Our support team can tell you what is missing.`}
      footer={
        <View className="gap-xs">
          <Button
            fluid
            size="lg"
            text="Chat With Support"
            testID="verification-rejected-chat"
            onPress={() => void openChat('verification-rejected')}
          />
          <Button
            fluid
            size="lg"
            type="minimal"
            text="Close"
            testID="verification-rejected-close"
            onPress={() => exitAfterRegistration(router)}
          />
        </View>
      }
    />
  );
}
