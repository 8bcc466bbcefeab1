export { PromoColumnList, threeColumnStrategy } from './columnLists';
