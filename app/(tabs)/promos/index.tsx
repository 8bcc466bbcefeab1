export { ForYou as default } from '@varantis/reward-center/forYou';
