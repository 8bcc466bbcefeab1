export { SpinsListScreen as default } from '@varantis/casino-shop/screens';
