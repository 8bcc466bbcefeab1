export { OfflineSettingsScreen, OfflineSettingsScreen as default } from './screen/OfflineSettingsScreen';
export { OfflineSettingsContent } from './screen/OfflineSettingsContent';
export { ModalHeader } from './screen/ModalHeader';
export { MenuRow } from './screen/MenuRow';
export { SectionHeading } from './screen/SectionHeading';
export { SelectLocationList } from './location/SelectLocationList';
export { AppearancePanel } from './panels/AppearancePanel';
export { OddsFormatPanel } from './panels/OddsFormatPanel';
export { SelectionOptionList } from './panels/SelectionOptionList';
