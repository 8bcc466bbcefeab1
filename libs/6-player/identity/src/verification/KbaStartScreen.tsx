/*
 * Introduces the identity questions and leads to them once the guard lets the player in. The
 * button replaces this page instead of adding to the history, so going back from the questions
 * doesn't return to the introduction.
 */
import { getBrandWords } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { useKycGuard } from './useKycGuard';
import { VerificationNews } from './VerificationNews';
import { Waiting } from './Waiting';

export function KbaStartScreen() {
  const router = useRouter();
  // Comes after useRouter, because hooks have to run in the same order at every render.
  if (!useKycGuard()) return <Waiting />;
  return (
    <VerificationNews
      icon="icon_ui_checklist"
      title="We need you to answer a few questions"
      text={`We just need some additional info to verify your identity, so you can start ${getBrandWords().gerund}. It takes about a minute, and only you should know the answers.`}
      footer={
        <Button
          fluid
          size="lg"
          text="Get Started"
          testID="verification-kba-start"
          onPress={() => router.replace(verificationPath('kba-questions'))}
        />
      }
    />
  );
}
