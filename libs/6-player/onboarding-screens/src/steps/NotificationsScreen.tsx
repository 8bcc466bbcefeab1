/*
 * Asks for permission to notify, with example cards on the picture and the benefits below it. Both
 * answers and a skip finish the step, but only a grant tells the host, through its optional
 * callback.
 */
import { useBrandedAssets } from '@varantis/branded';
import { View } from 'react-native';
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { BenefitItem } from '../components/BenefitItem';
import { NotificationCard } from '../components/NotificationCard';
import { finishStep } from '../store/onboardingStore';
import { StepLayout } from './StepLayout';
import { useAskPermission } from './useAskPermission';

export function NotificationsScreen({ config }: { config: OnboardingConfig }) {
  const { notifications } = config.content;
  const { Notification } = useBrandedAssets();
  const { isAsking, ask } = useAskPermission('notifications', (isGranted) => {
    // Runs even if the player skipped while the question was open: finishStep drops a late answer,
    // this call doesn't.
    if (isGranted) config.options.onNotificationPermissionGranted?.();
    finishStep('notifications');
  });

  // The cards are shifted by turns, index 0 and 2 to the left and 1 to the right, and hidden from
  // screen readers.
  return (
    <StepLayout
      content={notifications}
      picture={Notification}
      hero={
        <View className="w-[300px] gap-sm" aria-hidden>
          {notifications.examples.map(({ iconName, text }, index) => (
            <View key={text} className={index % 2 === 0 ? '-ml-md mr-md' : '-mr-md ml-md'}>
              <NotificationCard iconName={iconName} title={text} />
            </View>
          ))}
        </View>
      }
      isBusy={isAsking}
      onAction={ask}
      onSkip={() => finishStep('notifications')}
    >
      {notifications.benefits.map(({ iconName, text }) => (
        <BenefitItem key={text} iconName={iconName} label={text} />
      ))}
    </StepLayout>
  );
}
