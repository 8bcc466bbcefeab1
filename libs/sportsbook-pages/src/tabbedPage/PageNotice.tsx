export { PageNotice, type PageNoticeProps } from '@varantis/sportsbook-shared/pageNotice';
