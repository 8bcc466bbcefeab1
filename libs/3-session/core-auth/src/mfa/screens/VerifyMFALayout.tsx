/*
 * Draws the code entry screen from three sources: the verification context says how the flow
 * stands, `useCodeScreen` holds what is typed, and `plainParts` fills in whatever the caller did
 * not supply. A code goes from `MfaInput` through the hook's `complete` into the context's
 * `onVerify`. A refusal comes back either as the hook's `localError` or as the context's
 * `displayError`. While a request runs, the input is disabled and the help link is taken away.
 */
import { use, type ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { buildMfaSubtitle } from '../../identity/mfaWire';
import { plainParts, type CodeScreenParts } from './codeScreenParts';
import { MfaInput, type ChannelSwitch } from './MfaInput';
import { useCodeScreen } from './useCodeScreen';
import { useVerifyDeviceContext } from './VerifyDeviceProvider';

export interface VerifyMFALayoutProps {
  onBack: () => void;
  /**
   * Handed to the header, and also called by `useCodeScreen` after a right code when the context
   * sets `dismissRootFlowOnSuccess`.
   */
  onClose: () => void;
  headerTitle?: string;
  /** Above the code, such as what is known of a change whose answer was lost. */
  notice?: ReactNode;
  /** False in a sheet, which ends above the keyboard by itself. */
  avoidsKeyboard?: boolean;
  /** The same in every render, since one of them is a hook. */
  parts?: Partial<CodeScreenParts>;
}

/** The one code screen of every flow. It stands inside a `VerifyDeviceProvider`. */
export function VerifyMFALayout(props: VerifyMFALayoutProps) {
  const { onBack, onClose, headerTitle = 'VERIFY IDENTITY', notice, avoidsKeyboard = true, parts } = props;
  // The caller's parts are spread last and so win over the plain ones: passing `NeedHelpLink`
  // alone keeps `PlainHeader` and both plain classes. A part that is not wanted has to be left
  // out, since an explicit undefined would replace the plain one too.
  const { ModalContentHeader, NeedHelpLink, useModalShellScreen, ...classes } = { ...plainParts, ...parts };
  useModalShellScreen({ size: 'flow', transparentContent: true });
  const { displayError, isLoading, isRateLimited, sentToNewContact } = useVerifyDeviceContext();
  // `localError` is shown ahead of `displayError`, so an incomplete code is reported even while an
  // older refusal of the flow is still set.
  const { code, localError, channel, complete, change, resend, changeChannel } = useCodeScreen(onClose);
  // The context is read directly because it is simply null where no safe area provider stands
  // above; the inset then counts as 0 and no padding is set.
  const topInset = use(SafeAreaInsetsContext)?.top ?? 0;
  // Where the flow cannot change the channel the object is empty, so `MfaInput` gets neither of
  // the two props.
  const channelSwitch: ChannelSwitch = changeChannel ? { channel, handleChannelChange: changeChannel } : {};

  return (
    <KeyboardAvoidingView behavior="padding" enabled={avoidsKeyboard} className="flex-1 bg-bg-default">
      <View className={classes.FLOW_SCREEN_SHELL_CLASS} style={topInset > 0 ? { paddingTop: topInset } : undefined}>
        <ModalContentHeader title={headerTitle} showBackButton onBack={onBack} onClose={onClose} />
        <ScrollView className="flex-1" keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
          <View className={`${classes.FLOW_SCREEN_CONTENT_CLASS} w-full max-w-[560px] gap-4 self-center py-4`}>
            {notice}
            <MfaInput
              value={code}
              title="We Sent A Code to Verify It is You"
              subtitle={buildMfaSubtitle(channel, sentToNewContact ? 'new' : 'on-file')}
              onChange={change}
              onComplete={complete}
              onResend={resend}
              error={localError ?? displayError}
              isLoading={isLoading}
              isRateLimited={isRateLimited}
              disabled={isLoading}
              {...channelSwitch}
            />
            {isLoading ? null : <NeedHelpLink source="verify-mfa" />}
          </View>
        </ScrollView>
      </View>
    </KeyboardAvoidingView>
  );
}
