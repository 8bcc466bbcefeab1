export const settingsTitles = {
  location: 'Select Location',
  oddsFormat: 'Odds Format',
  appearance: 'Appearance',
} as const;

/** What opens inside the sheet, with its way back to the menu. */
export type SettingsView = keyof typeof settingsTitles;
