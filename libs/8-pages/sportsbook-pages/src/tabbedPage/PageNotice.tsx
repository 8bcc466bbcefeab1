export { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
