/*
 * Asks for Bluetooth as one step of the onboarding. The main button goes through useAskPermission,
 * and either answer finishes the step, just as skipping does. An answer that comes after a skip
 * moves nothing, since finishStep ignores a step that is no longer at hand.
 */
import { useBrandedAssets } from '@varantis/branded';
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { Emblem } from '../components/Emblem';
import { finishStep } from '../store/onboardingStore';
import { StepLayout } from './StepLayout';
import { useAskPermission } from './useAskPermission';

export function BluetoothScreen({ config }: { config: OnboardingConfig }) {
  const { OnboardingHeader } = useBrandedAssets();
  // Registering in a venue asks again when it needs Bluetooth, so a refusal ends nothing here.
  const { isAsking, ask } = useAskPermission('bluetooth', () => finishStep('bluetooth'));
  return (
    <StepLayout
      content={config.content.bluetooth}
      picture={OnboardingHeader}
      hero={<Emblem iconName="icon_ui_nfc" />}
      isBusy={isAsking}
      onAction={ask}
      onSkip={() => finishStep('bluetooth')}
    />
  );
}
