export { PageSection, PageSections } from './PageSections';
