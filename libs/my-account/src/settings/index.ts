export { AppearanceView } from './AppearanceView';
export { CasinoSettingsView } from './CasinoSettingsView';
export { OddsSettings } from './OddsSettings';
export { PaymentsAndBankingView } from './PaymentsAndBankingView';
export { SelectLocationView } from './SelectLocationView';
