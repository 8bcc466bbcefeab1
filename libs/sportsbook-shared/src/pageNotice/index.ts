export { PageNotice } from './PageNotice';
