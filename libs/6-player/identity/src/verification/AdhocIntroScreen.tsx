/*
 * Tells the player that another picture is needed and names the documents that will do. The list
 * comes from the shared capture context, and its length steers the screen: with none the button
 * opens the support chat, with one it leads straight to the capture, with several to the choice of
 * a document.
 */
import { useLiveChat } from '@varantis/live-chat';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { getDocumentName, kyc$, kycActions } from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { useKycGuard } from './useKycGuard';
import { VerificationNews } from './VerificationNews';
import { Waiting } from './Waiting';

/** The operator has asked for a document again, or for another one. */
export function AdhocIntroScreen() {
  const router = useRouter();
  const { openChat } = useLiveChat();
  // Testing the type first narrows the context to the one that carries documents. Any other
  // context gives an empty list, and with it the chat button in place of Continue.
  const documents = useValue(() => {
    const context = kyc$.captureContext.get();
    return context.type === 'adhoc' ? context.documentTypes : [];
  });
  // Stands below the other hooks, since a return above one of them would change their order
  // between renders.
  if (!useKycGuard()) return <Waiting />;

  function start() {
    const [document] = documents;
    // The flag, and the document where there is one, are set before the route changes, so the next
    // screen can read them at its first render.
    kycActions.setCaptureInProgress(true);
    // With one document there is nothing to choose.
    if (documents.length === 1 && document) kycActions.selectDocument(document);
    router.push(verificationPath(documents.length === 1 ? 'capture' : 'document'));
  }
  // A request for papers that a phone can't photograph is one for the support team.
  const canCapture = documents.length > 0;
  return (
    <VerificationNews
      icon="icon_ui_camera"
      title="We need another picture"
      text={
        canCapture
          ? `There was an issue with the selfie or picture of your ID. Please send us ${documents.length === 1 ? 'this' : 'one of these'}:`
          : 'There was an issue with the selfie or picture of your ID. Our support team can tell you what is missing.'
      }
      footer={
        canCapture ? (
          <Button fluid size="lg" text="Continue" testID="verification-adhoc-start" onPress={start} />
        ) : (
          <Button
            fluid
            size="lg"
            text="Chat With Support"
            testID="verification-adhoc-chat"
            onPress={() => void openChat('verification-documents')}
          />
        )
      }
    >
      {documents.map((id) => (
        <View key={id} className="flex-row items-center gap-xs">
          <Icon name="icon_ui_checkmark" size={18} color="fg-primary" decorative />
          <Body size="lg-bold">{getDocumentName(id)}</Body>
        </View>
      ))}
    </VerificationNews>
  );
}
