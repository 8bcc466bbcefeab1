export { BottomSheetPicker } from './BottomSheetPicker';
export { ViewLayout } from './ViewLayout';
export { ViewFailed, ViewLoading } from './ViewStates';
