/*
 * Lists the preferences, which open inside the sheet, and the ways to get support, which are
 * started right here. A preference row just hands its key to `onOpen`, and the parent swaps the
 * view. Build-time settings decide which rows exist: a casino-only edition has neither odds
 * formats nor the betting guide.
 */
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { showJurisdictionSelector } from '@varantis/core-jurisdiction';
import { useLiveChat } from '@varantis/live-chat';
import { feedbackSurveyConfig, FeedbackService } from '@varantis/live-chat/feedback';
import { openUrl } from '@varantis/platform';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHelpUrls } from '../help/useHelpUrls';
import { MenuRow } from './MenuRow';
import { SectionHeading } from './SectionHeading';
import type { SettingsView } from './settingsViews';

/**
 * A new preference needs a title in `settingsTitles` and a branch in `OfflineSettingsContent`
 * besides its row; without the branch it would open as a title over an empty page.
 */
export function SettingsMenu({ onOpen }: { onOpen: (view: SettingsView) => void }) {
  const { openChat } = useLiveChat();
  // These addresses carry the jurisdiction's code, such as '/ms/support', so they follow a change
  // of location.
  const { help, contactUs, betting101 } = useHelpUrls();
  // Counts only where it exceeds 32: an inset of 20 leaves the padding at 32, one of 40 makes it
  // 40.
  const { bottom } = useSafeAreaInsets();

  return (
    <ScrollView
      className="flex-1"
      contentContainerClassName="px-md"
      contentContainerStyle={{ paddingBottom: Math.max(bottom, 32) }}
    >
      <SectionHeading label="Preferences" />
      {/* An edition of one jurisdiction has nothing to pick. */}
      {showJurisdictionSelector && <MenuRow label="Location" onPress={() => onOpen('location')} />}
      {!isCasinoOnly && <MenuRow label="Odds Format" onPress={() => onOpen('oddsFormat')} />}
      <MenuRow label="Appearance" onPress={() => onOpen('appearance')} />
      <SectionHeading label="Support" />
      <MenuRow label="Help" onPress={() => void openUrl(help)} />
      <MenuRow label="Live Chat" onPress={() => void openChat('settings')} />
      <MenuRow label="Contact Us" onPress={() => void openUrl(contactUs)} />
      {!isCasinoOnly && <MenuRow label="Betting 101" onPress={() => void openUrl(betting101)} />}
      <MenuRow
        label="Give Feedback"
        onPress={() => void FeedbackService.openFeedbackForm(feedbackSurveyConfig.passiveFeedbackFormId)}
      />
    </ScrollView>
  );
}
