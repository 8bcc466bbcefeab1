export { CreateTempSBKButton } from './login/CreateTempSBKButton';
export { DeleteButton } from './login/DeleteButton';
export { useTempSbkEnhancement } from './login/useTempSbkEnhancement';
export { DropdownSelectWeb } from './modal/DropdownSelectWeb';
export { setTempSbkModalVisible, useTempSBKModalVisible } from './modal/modalVisible';
export { TempSbkModal } from './modal/TempSbkModal';
export { TempSbkRegionDropdown } from './modal/TempSbkRegionDropdown';
export { useTempSBKModal } from './modal/useTempSBKModal';
export { validateNamespace } from './store/namespaceRules';
export {
  activateTempSbk,
  deactivateTempSbk,
  ensureBuildtimeConfigInHistory,
  removeTempSbkHistoryEntry,
} from './store/tempSbkOperations';
export {
  getActiveTempSbkPamNamespace,
  getEffectivePamBaseUrl,
  getTempSbkStore,
  useActiveTempSbkUniverse,
  useTempSbkStore,
} from './store/tempSbkStore';
