/*
 * Tells the player that their documents are being looked at and lets them leave. The screen
 * doesn't ask for the outcome itself: the guard decides whether it may show, and its one button
 * hands the router to the shared exit.
 */
import { getBrandWords } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { exitAfterRegistration } from '../exits/exits';
import { useKycGuard } from './useKycGuard';
import { VerificationNews } from './VerificationNews';
import { Waiting } from './Waiting';

export function ManualReviewScreen() {
  const router = useRouter();
  if (!useKycGuard()) return <Waiting />;
  return (
    <VerificationNews
      icon="icon_ui_hourglass"
      title="We're reviewing your documents"
      text={`Once your identity is verified, you'll be able to deposit & ${getBrandWords().verb}. You can close this page: we'll let you know in the app as soon as we're done.`}
      footer={
        <Button
          fluid
          size="lg"
          text="Got It"
          testID="verification-reviewing-done"
          onPress={() => exitAfterRegistration(router)}
        />
      }
    />
  );
}
