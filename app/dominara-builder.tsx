export { DominaraBuilderScreen as default } from '@varantis/casino-dominara-builder/page';
