export { CreateTempSBKButton } from './login/CreateTempSBKButton';
export { useTempSbkEnhancement } from './login/useTempSbkEnhancement';
export { TempSbkModal } from './modal/TempSbkModal';
export { ensureBuildtimeConfigInHistory } from './store/tempSbkOperations';
