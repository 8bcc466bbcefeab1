/*
 * Switches the inside of the settings sheet between the menu and one sub-view through a single
 * state, where null means the menu. The menu rows and the header's subtitle set it; going back or
 * finishing with the location list clears it.
 */
import { useSystemBack } from '@varantis/account-flow';
import { selectJurisdiction, showJurisdictionSelector, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useState } from 'react';
import { View } from 'react-native';
import { SelectLocationList } from '../location/SelectLocationList';
import { AppearancePanel } from '../panels/AppearancePanel';
import { OddsFormatPanel } from '../panels/OddsFormatPanel';
import { ModalHeader } from './ModalHeader';
import { SettingsMenu } from './SettingsMenu';
import { settingsTitles, type SettingsView } from './settingsViews';

export function OfflineSettingsContent({ onClose }: { onClose: () => void }) {
  const { jurisdictionDisplay } = useCurrentJurisdiction();
  const [view, setView] = useState<SettingsView | null>(null);
  const openMenu = () => setView(null);
  // The handler exists just inside a sub-view, where back means the menu and not the end of the
  // sheet.
  useSystemBack(view ? openMenu : undefined);

  if (!view) {
    return (
      <>
        <ModalHeader
          title="Settings"
          subtitle={jurisdictionDisplay}
          onSubtitlePress={showJurisdictionSelector ? () => setView('location') : undefined}
          onClose={onClose}
        />
        <SettingsMenu onOpen={setView} />
      </>
    );
  }

  // A sub-view is mounted only while open, so the appearance panel reads the device and the
  // storage anew each time.
  return (
    <>
      <ModalHeader title={settingsTitles[view]} onBack={openMenu} onClose={onClose} />
      <View className="flex-1 px-md">
        {view === 'location' && (
          <SelectLocationList
            onPick={(code) => {
              // The list leaves a picked code to its caller, whereas a detected one is already
              // applied when `onDismiss` comes.
              selectJurisdiction(code);
              openMenu();
            }}
            onDismiss={openMenu}
          />
        )}
        {view === 'oddsFormat' && <OddsFormatPanel />}
        {view === 'appearance' && <AppearancePanel />}
      </View>
    </>
  );
}
