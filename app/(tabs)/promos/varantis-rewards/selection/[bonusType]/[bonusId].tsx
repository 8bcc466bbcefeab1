export { SelectionScreen as default } from '@varantis/casino-shop/screens';
