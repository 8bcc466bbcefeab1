/*
 * Renders the notice for one logout reason: the rules turn the reason into an entry, and the entry
 * decides the text, the buttons and the extra paragraphs. Both ways out clear the shared
 * logoutReason, which ends this modal's turn and lets a waiting one show. They differ in where the
 * player lands, the lobby or the login page.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { usePathname } from 'expo-router';
import { resetNavigationStack, resetToFreshLobby } from '../../hooks/resetNavigation';
import { pamDiffusionState } from '../../push/pamDiffusionState';
import { MaHouseRulesParagraph } from '../rgText/MaHouseRulesParagraph';
import { getForcedLogoutEntry, isHotlineShown } from './forcedLogoutRules';
import { HotlineBody } from './HotlineBody';
import { RgDisclaimerFooter } from './RgDisclaimerFooter';
import { SupportLinkedBody } from './SupportLinkedBody';

export function ForcedLogoutNotice({ reason }: { reason: string }) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const pathname = usePathname();
  // A reason without its own entry gets the "unknown" one, so there is a title and a primary label
  // in any case.
  const entry = getForcedLogoutEntry(reason);
  const { title, body, primaryLabel, secondaryLabel, supportLinked } = entry;

  // On "/" the player is already in the lobby, so only the reason is cleared.
  const close = () => {
    pamDiffusionState.logoutReason.set(null);
    if (pathname !== '/') resetToFreshLobby();
  };
  const logBackIn = () => {
    // Left set, the reason would keep the notice current above the login page.
    pamDiffusionState.logoutReason.set(null);
    resetNavigationStack('/login');
  };
  // One set of props for both places where the primary button can stand, so label and action stay
  // the same.
  const primary = {
    type: 'primary',
    size: 'lg',
    accessibilityLabel: primaryLabel,
    onPress: entry.primaryNavigatesToLogin ? logBackIn : close,
  } as const;

  // Shown only when the entry has no supportLinked text, which takes its place.
  const paragraph = isHotlineShown(entry, jurisdictionCode) ? (
    <HotlineBody body={body} jurisdictionCode={jurisdictionCode} />
  ) : (
    <Body size="md" className="text-center">
      {body}
    </Body>
  );

  // Two buttons go through the overlay's content; a single one is the Button below the text. So
  // "inactivity", with its "Close", uses the content, and "suspended" gets the lone "Ok".
  return (
    <Overlay
      open
      type="modal"
      size="lg"
      showClose
      textAlign="center"
      ctaInline={false}
      dataQa="forced-logout-modal"
      onOpenChange={close}
      content={{
        title,
        ...(secondaryLabel
          ? {
              primaryCta: primaryLabel,
              primaryButton: primary,
              secondaryCta: secondaryLabel,
              secondaryButton: { type: 'secondary', size: 'lg', accessibilityLabel: secondaryLabel, onPress: close },
            }
          : {}),
      }}
    >
      {supportLinked ? <SupportLinkedBody {...supportLinked} /> : paragraph}
      {entry.showMaHouseRules ? (
        <MaHouseRulesParagraph jurisdictionCode={jurisdictionCode} className="text-center" />
      ) : null}
      {supportLinked ? <RgDisclaimerFooter jurisdictionCode={jurisdictionCode} /> : null}
      {secondaryLabel ? null : <Button {...primary} fluid text={primaryLabel} testID="forced-logout-primary-button" />}
    </Overlay>
  );
}
