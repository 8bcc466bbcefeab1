/*
 * Opens the account merge: it tells the player which universes their accounts cover, lists the
 * benefits and leads to the first step that applies. Texts and required confirmations come ready
 * in the derived flow, so this screen only draws them and picks the route. The pages it pushes
 * share the merge context of the layout.
 */
import { useOnFirstShow } from '@varantis/account-flow';
import { trackCtaClick, trackFormFlow } from '@varantis/account-flow/analytics';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import type { MergeFlow } from './deriveMergeFlow';
import { MergeBenefitsList } from './MergeBenefitsList';
import { MergeStep, WithMatch } from './MergeStep';
import { formatMultiverseBadge, formatMultiverseDisplayNames } from './universes';

const paths = appRoutePaths.accountFlows;

function Intro({ derived }: { derived: MergeFlow }) {
  const router = useRouter();
  useOnFirstShow(() => trackFormFlow('merge_accounts', 'intro'));
  const { ctaTitle, bottomText, allUniverses, requiresEmailConfirm, requiresPhoneConfirm } = derived;
  // The click is tracked before the navigation, with the title shown on the button.
  const start = () => {
    trackCtaClick('merge_accounts', { cta_text: ctaTitle, screen_name: 'intro' });
    // Email goes before phone. With both to confirm the player gets the email page, with only the
    // phone the phone page, and with neither the merge progress at once.
    if (requiresEmailConfirm) router.push(paths.mergeAccountsConfirmEmail);
    else router.push(requiresPhoneConfirm ? paths.mergeAccountsConfirmPhone : paths.mergeAccountsMergeProgress);
  };
  return (
    <MergeStep
      headerTitle="MERGE ACCOUNTS"
      cta={<Button fluid size="lg" type="primary" text={ctaTitle} testID="merge-intro-continue" onPress={start} />}
    >
      <View className="gap-lg">
        <View className="items-center gap-xs">
          <View className="rounded-full bg-bg-primary-minimal px-md py-2xs">
            <Body size="sm-bold" color="fg-primary">
              {formatMultiverseBadge(allUniverses)}
            </Body>
          </View>
          <Heading size="xl-bold" className="text-center" role="heading">
            You have more than one account
          </Heading>
          <Body size="md" color="fg-moderate" className="text-center">
            {`Your accounts cover ${formatMultiverseDisplayNames(allUniverses)}. ${bottomText}`}
          </Body>
        </View>
        <MergeBenefitsList />
      </View>
    </MergeStep>
  );
}

/**
 * `Intro` is a component of its own so that its hooks, the tracking of the first show among them,
 * run only once it is rendered with a flow.
 */
export const IntroScreen = () => <WithMatch>{(derived) => <Intro derived={derived} />}</WithMatch>;
