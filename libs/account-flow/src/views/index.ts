export { SectionHeader } from './SectionHeader';
export { ViewLayout, type ViewLayoutProps } from './ViewLayout';
export { ViewFailed, ViewLoading } from './ViewStates';
