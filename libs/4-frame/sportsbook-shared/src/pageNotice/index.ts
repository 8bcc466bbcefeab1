export { PageNotice } from './PageNotice';
export type { PageNoticeProps } from './PageNotice';
