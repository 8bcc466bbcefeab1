export { PageSection, PageSections, SectionNotice } from './PageSections';
