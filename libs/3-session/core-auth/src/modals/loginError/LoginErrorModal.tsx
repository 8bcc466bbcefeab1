/*
 * Shows the login error that belongs in a modal, with content looked up by its code. The error in
 * authState is the only thing that keeps it open: each way out clears that error, after which the
 * code is null and the modal's turn is over. The reset button also goes on to the forgotten
 * password page.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { useRouter } from 'expo-router';
import { authState } from '../../state/authState';
import { useIsCurrentAuthModal } from '../currentAuthModal';
import { SupportLinkedBody } from '../forcedLogout/SupportLinkedBody';
import { MaHouseRulesParagraph } from '../rgText/MaHouseRulesParagraph';
import { getLoginErrorModalCode } from './getLoginErrorModalCode';
import { ACCOUNT_RESTRICTION_CODES, LOGIN_ERROR_MODAL_CONTENT } from './loginErrorModalContent';

const FORGOT_PASSWORD = '/support/forgot-password';

/**
 * Must match the wording in the content table letter for letter, or the text shows without a link.
 * SupportLinkedBody writes these words again as its link.
 */
const SUPPORT = 'contact support';

/** Where the text sends the player to support, it also takes them there. */
function Paragraph({ text }: { text: string }) {
  // "Please contact support for more information." gives "Please " and " for more information.",
  // and the link goes between them. A text without the words gives one part, so after is
  // undefined. An empty after still means a link, hence the check against undefined. Words behind
  // a second occurrence would be lost.
  const [before = '', after] = text.split(SUPPORT);
  if (after !== undefined) return <SupportLinkedBody before={before} after={after} chatSource="login-error" />;
  return (
    <Body size="md" className="text-center">
      {text}
    </Body>
  );
}

/** Tells why an account can't log in. What the player mistyped is told by the login form instead. */
export function LoginErrorModal() {
  const isCurrent = useIsCurrentAuthModal('login-error');
  const code = useValue(getLoginErrorModalCode);
  const { jurisdictionCode } = useCurrentJurisdiction();
  const router = useRouter();
  // Stands below the hooks, which must run on each render. The check of code also narrows its type
  // for the lookup.
  if (!isCurrent || !code) return null;

  const { header, details, details2, primaryButton } = LOGIN_ERROR_MODAL_CONTENT[code];
  const dismiss = () => authState.assign({ error: null });
  // Clears the error first; otherwise the modal would stay above the page it opens.
  const resetPassword = () => {
    dismiss();
    router.push(FORGOT_PASSWORD);
  };
  // Only the button depends on this. Closing the overlay otherwise just dismisses, even for a
  // locked account.
  const isReset = primaryButton === 'resetPassword';
  return (
    <Overlay
      open
      type="modal"
      size="lg"
      textAlign="center"
      dataQa="login-error-modal"
      zIndex={LAYER_Z_INDEX.notice}
      onOpenChange={dismiss}
      content={{ icon: { name: 'icon_ui_warning', size: '2xl', color: 'fg-primary' }, title: header }}
    >
      <Paragraph text={details} />
      <Paragraph text={details2} />
      {ACCOUNT_RESTRICTION_CODES.has(code) ? (
        <MaHouseRulesParagraph jurisdictionCode={jurisdictionCode} className="text-center" />
      ) : null}
      <Button
        fluid
        size="lg"
        text={isReset ? 'Reset Password' : 'Got it'}
        testID="login-error-primary-button"
        onPress={isReset ? resetPassword : dismiss}
      />
    </Overlay>
  );
}
