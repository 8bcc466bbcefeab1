export { UnmatchedRouteHandler as default } from '@varantis/core-deeplinking';
