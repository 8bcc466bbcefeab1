/*
 * Offers the player live chat, a phone call or the help center in a half sheet. The rows come from
 * one list, and a tap on any of them goes through a single handler that logs, closes and then
 * opens. The parent owns the open state, so the sheet can only ask to be closed through its
 * callback.
 */
import { getHelpUrl, SUPPORT_PHONE_NUMBER, SUPPORT_PHONE_TEL } from '@varantis/account-flow/support';
import { logEvent } from '@varantis/core-analytics';
import { openSupportLink } from '@varantis/core-deeplinking';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import liveChatService from '@varantis/live-chat';
import { openUrl } from '@varantis/platform';
import { Overlay } from '@varantis/ui/Overlay';
import { View } from 'react-native';
import { HelpRow, type HelpRowProps } from './HelpRow';

interface NeedHelpSheetProps {
  open: boolean;
  onClose: () => void;
  /** Where the player asked for help, such as "verify-mfa". */
  source: string;
}

type Way = Pick<HelpRowProps, 'label' | 'icon' | 'onPress'> & { id: string };

/** The ways to reach someone who can help. */
export function NeedHelpSheet({ open, onClose, source }: NeedHelpSheetProps) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const ways: Way[] = [
    {
      id: 'chat',
      label: 'Chat with us',
      icon: 'icon_ui_chat',
      // A plain string is wider than the type the chat accepts, hence the cast: the compiler will
      // not check a new source here.
      onPress: () => void liveChatService.open(source as Parameters<typeof liveChatService.open>[0]),
    },
    {
      id: 'call',
      label: `Call ${SUPPORT_PHONE_NUMBER}`,
      icon: 'icon_ui_phone',
      onPress: () => void openUrl(SUPPORT_PHONE_TEL),
    },
    {
      id: 'help-center',
      label: 'Visit the help center',
      icon: 'ui_launch',
      onPress: () => openSupportLink(getHelpUrl(jurisdictionCode)),
    },
  ];
  // A tap on the phone row logs option "call" with the source, asks the parent to close the sheet,
  // and only then opens the number.
  const take = ({ id, onPress }: Way) => {
    logEvent({ name: 'need_help_option', parameters: { option: id, source } });
    // Whatever opens next must not lie under the sheet.
    onClose();
    onPress();
  };
  return (
    <Overlay
      open={open}
      type="half-sheet"
      dataQa="need-help-sheet"
      onOpenChange={(isOpen) => !isOpen && onClose()}
      content={{ title: 'Need help?' }}
    >
      <View className="w-full pb-sm">
        {ways.map((way, index) => (
          <HelpRow
            key={way.id}
            label={way.label}
            icon={way.icon}
            testID={`need-help-${way.id}`}
            showDivider={index < ways.length - 1}
            onPress={() => take(way)}
          />
        ))}
      </View>
    </Overlay>
  );
}
