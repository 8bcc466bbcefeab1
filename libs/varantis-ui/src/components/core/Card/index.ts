export { Card } from './Card';
export { renderCardHeader } from './renderCardHeader';
export { CardFooter, CardHeader, CardPreFooter, CardSubHeader } from './slots';
export { sortCardSlots } from './sortCardSlots';
export { styles } from './styles';
export type { CardProps } from './types';
