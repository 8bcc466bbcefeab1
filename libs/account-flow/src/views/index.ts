export { SectionHeader } from './SectionHeader';
export { ViewLayout, type ViewLayoutProps } from './ViewLayout';
