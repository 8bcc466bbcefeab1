export { AppearanceView } from './AppearanceView';
export { BiometricAuthenticationView } from './BiometricAuthenticationView';
export { CasinoSettingsView } from './CasinoSettingsView';
export { OddsSettings } from './OddsSettings';
export { PaymentsAndBankingView } from './PaymentsAndBankingView';
export { SelectLocationView } from './SelectLocationView';
