export { FlexTagView } from './FlexTagView';
