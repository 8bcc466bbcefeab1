export { BottomSheetPicker } from './BottomSheetPicker';
export { SectionHeader } from './SectionHeader';
export { ViewLayout } from './ViewLayout';
export { ViewFailed, ViewLoading } from './ViewStates';
