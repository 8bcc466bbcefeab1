export { ListRow, type ListRowIcon, type ListRowProps } from './ListRow';
