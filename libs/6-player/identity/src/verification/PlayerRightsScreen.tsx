/*
 * Shows an approved player where they can set limits or exclude themselves, then leads on to the
 * success page. Picture, heading and link colour come from a table by brand. Both links and the
 * lower button open overlays through the shared flow state without changing the route, while the
 * upper button moves on. Each press is reported before it takes effect.
 */
import { getBrand } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { Display } from '@varantis/ui/Display';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { type OverlayKind, flowActions } from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { useKycGuard } from './useKycGuard';
import { VerificationStep } from './VerificationStep';
import { Waiting } from './Waiting';

const BET_SMART = 'Bet Smart - Set limits';
const PLAY_SMART = 'Play Smart - Set limits';
/**
 * The picture for every brand that doesn't name its own, "varantis-poker" among them.
 */
const OWN = 'brand_vrn_responsible_gaming_color';

/**
 * The parts that differ by brand. The rest of the text is the same for all.
 */
interface Content {
  icon: string;
  heading: string;
  linkColor: string;
}

/**
 * Serves brands without an entry, and as the base of entries that change only some of the fields.
 */
const DEFAULT_CONTENT: Content = { icon: OWN, heading: BET_SMART, linkColor: 'fg-text-link' };
/**
 * Partial makes a lookup possibly undefined, so the compiler asks for the fallback used below. For
 * "varantis-poker" only the heading changes: the default picture and the link colour
 * "fg-text-link" stay. "varantis-orlenza-online" sets all three fields and takes nothing from the
 * default.
 */
const CONTENT: Partial<Record<string, Content>> = {
  'brockfield-nevada': { ...DEFAULT_CONTENT, icon: 'brand_bq_responsible_gaming' },
  'varantis-orlenza-online': {
    icon: 'brand_vog_responsible_gaming',
    heading: PLAY_SMART,
    linkColor: 'fg-global-white',
  },
  'quenmark-online-casino': {
    ...DEFAULT_CONTENT,
    icon: 'brand_quenmark_responsible_gaming_color',
    heading: PLAY_SMART,
  },
  'varantis-poker': { ...DEFAULT_CONTENT, heading: PLAY_SMART },
};

/**
 * Extract keeps only kinds that OverlayKind really has. Were one renamed there, it would drop out
 * here and the call to show that uses it would no longer compile.
 */
type RightsOverlay = Extract<OverlayKind, 'gaming-limits' | 'self-exclusion' | 'player-rights-details'>;

/**
 * Puts every press on this screen under the same location, which is also the step reported for the
 * impression.
 */
const report = (ctaText: string) => trackCTAClick({ ctaText, location: Locations.GAMING_LIMITS });

function show(ctaText: string, kind: RightsOverlay): void {
  report(ctaText);
  flowActions.showOverlay({ kind });
}

/** Where the law asks for it, a new player learns of their limits before anything else. */
export function PlayerRightsScreen() {
  const router = useRouter();
  // The other screens with this guard pass it no options. This one asks for the status "approved",
  // since it comes after the verification and not during it.
  const isAllowed = useKycGuard({ requireStatus: 'approved' });
  useImpression(() => trackFormFlow({ currentStep: Locations.GAMING_LIMITS }));
  if (!isAllowed) return <Waiting />;

  const { icon, heading, linkColor } = CONTENT[getBrand()] ?? DEFAULT_CONTENT;
  return (
    <VerificationStep
      footer={
        <View className="gap-xs">
          <Button
            fluid
            size="lg"
            text="Set Up Later"
            testID="registration-player-rights-set-up-later"
            onPress={() => {
              report(CtaTexts.SET_UP_LATER);
              // Replaces the page, so going back from the success page doesn't bring the player
              // here again.
              router.replace(verificationPath('success'));
            }}
          />
          <Button
            fluid
            size="lg"
            type="minimal"
            text="Learn more"
            testID="registration-player-rights-learn-more"
            onPress={() => show(CtaTexts.LEARN_MORE, 'player-rights-details')}
          />
        </View>
      }
    >
      <View className="grow items-center justify-center gap-md py-xl">
        <Icon name={icon} size={144} decorative />
        <Display
          size="2xl-bold"
          role="heading"
          aria-level={1}
          className="text-center"
          testID="registration-player-rights-heading"
        >
          {heading}
        </Display>
        <Body size="md" className="text-center">
          {'Set '}
          <Link
            inline
            size="md-bold"
            color={linkColor}
            testID="registration-player-rights-gaming-limits-link"
            onPress={() => show(CtaTexts.GAMING_LIMITS, 'gaming-limits')}
          >
            gaming limits
          </Link>
          {' to control your depositing and gaming activity.'}
        </Body>
        <Body size="md" className="text-center">
          {'Gaming problem? Restrict yourself from gambling or betting by voluntarily '}
          <Link
            inline
            size="md-bold"
            color={linkColor}
            testID="registration-player-rights-self-exclusion-link"
            onPress={() => show(CtaTexts.SELF_EXCLUSION, 'self-exclusion')}
          >
            self-exclusion
          </Link>
          .
        </Body>
      </View>
    </VerificationStep>
  );
}
