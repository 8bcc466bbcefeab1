export { BottomSheetPicker, type BottomSheetPickerProps } from './BottomSheetPicker';
export { SectionHeader } from './SectionHeader';
export { ViewLayout, type ViewLayoutProps } from './ViewLayout';
export { ViewFailed, ViewLoading } from './ViewStates';
