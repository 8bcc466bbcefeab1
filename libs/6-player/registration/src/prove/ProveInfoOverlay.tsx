/*
 * Explains in a sheet how the look-up works, with three fixed steps, an optional hint, the
 * partner's logo and a link to further reading. The sheet is open for as long as it is mounted.
 * Both ways of dismissing it call `closeOverlay`, so whoever mounts it has to follow the overlay
 * in the flow store and take it away.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { OverlaySteps, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { InlineLink, SheetOverlay } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { VendorLogo } from './VendorLogo';

/**
 * The icon name doubles as the React key below, so two steps must not share one.
 */
const STEPS = [
  { icon: 'icon_ui_phone', text: 'We text a code to your phone, which proves that it is yours.' },
  { icon: 'icon_ui_search', text: 'Your phone company confirms your name and address.' },
  { icon: 'icon_ui_checkmark', text: 'You check what we filled in before anything is sent.' },
];

/** How we come to know a player's details by their phone number. */
export function ProveInfoOverlay() {
  // Both values decide on the hint about typing the details oneself: it needs the opt-out to be
  // enabled and the flow to be 'prove'. Another flow type leaves it out even with the opt-out
  // enabled.
  const { proveOptOutEnabled, flowType } = useValue(registrationFlowState.context);
  // Reports the overlay as a step of its own in the form's analytics.
  useImpression(() => trackFormFlow({ currentStep: OverlaySteps.PROVE_INFO }));
  return (
    <SheetOverlay
      open
      textAlign="left"
      ctaInline={false}
      onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
      content={{
        title: 'How it works',
        primaryCta: 'Got It',
        primaryButton: { onPress: flowActions.closeOverlay },
        ids: { ctas: { primary: { testID: 'registration-prove-info-got-it' } } },
      }}
    >
      <View className="w-full gap-md">
        {STEPS.map(({ icon, text }) => (
          <View key={icon} className="flex-row items-center gap-md">
            <Icon name={icon} size={20} color="fg-primary" decorative />
            <Body size="md" className="flex-1">
              {text}
            </Body>
          </View>
        ))}
        {proveOptOutEnabled && flowType === 'prove' ? (
          <Body size="sm" color="fg-moderate">
            You can also enter your details yourself once the code has arrived.
          </Body>
        ) : null}
        <VendorLogo />
        <Body size="sm" color="fg-moderate">
          Our partner Prove looks up the details.{' '}
          <InlineLink
            external
            size="sm-bold"
            href={getSettings().identityLookupFaqUrl}
            testID="registration-prove-info-faq"
          >
            Read more
          </InlineLink>
        </Body>
      </View>
    </SheetOverlay>
  );
}
