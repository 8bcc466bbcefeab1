export { SupportWebViewRoute as default } from '@varantis/core-deeplinking';
