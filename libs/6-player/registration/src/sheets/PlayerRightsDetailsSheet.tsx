/*
 * Shows a fixed explanation of gaming limits and self-exclusion, built from a constant list of
 * sections. It only informs: no limit is set and no exclusion begun from here. The button and the
 * sheet's own closing both call the flow's closeOverlay, and neither the showing nor the press is
 * reported here.
 */
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * The order here is the order on screen, and a further entry appears without a change to the
 * markup. Headings and texts double as React keys, so headings must differ from one another, and
 * so must the texts within a section.
 */
const sections = [
  {
    heading: 'Set Gaming Limits',
    texts: [
      'Use limits to control your deposit and gaming activity.',
      'Once a limit is set you may decrease it at any time with immediate effect, but there will be a waiting period to increase any limits.',
    ],
  },
  {
    heading: 'Self Exclude',
    texts: [
      'You may request to voluntarily restrict access to your account and be restricted from placing wagers, receiving promotional information, or other types of direct marketing.',
      'If you choose to self-exclude, you acknowledge that you will be prohibited from wagering and any attempted wager may be rejected or, if placed, may be voided or cancelled.',
    ],
  },
];

/** What a player may limit, and what a self-exclusion means. */
export const PlayerRightsDetailsSheet = () => (
  <SheetOverlay
    open
    showClose
    textAlign="left"
    ctaInline={false}
    accessibilityLabel="Gaming limits and self-exclusion"
    onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
    content={{
      icon: { name: 'icon_ui_info', size: 44, color: 'fg-primary' },
      primaryCta: 'Got it',
      primaryButton: { onPress: flowActions.closeOverlay },
      ids: {
        ctas: {
          close: { testID: 'registration-player-rights-details-close' },
          primary: { testID: 'registration-player-rights-details-got-it' },
        },
      },
    }}
  >
    <View className="w-full gap-lg">
      {sections.map(({ heading, texts }) => (
        <View key={heading} className="gap-xs">
          <Heading size="xl-bold" role="heading" aria-level={2}>
            {heading}
          </Heading>
          {texts.map((text) => (
            <Body key={text} size="md" color="fg-moderate">
              {text}
            </Body>
          ))}
        </View>
      ))}
    </View>
  </SheetOverlay>
);
