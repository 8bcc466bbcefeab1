import { CardAnimated } from './CardAnimated';
import { CardSimple } from './CardSimple';
import { CardFooter, CardHeader, CardPreFooter, CardSubHeader } from './slots';
import type { CardProps } from './types';

const CardView = (props: CardProps) =>
  props.collapsible || props.expandable || props.maxHeight ? <CardAnimated {...props} /> : <CardSimple {...props} />;

/** A framed container whose header, sub-header, pre-footer and footer are given among its children. */
export const Card = Object.assign(CardView, {
  displayName: 'Card',
  Header: CardHeader,
  SubHeader: CardSubHeader,
  PreFooter: CardPreFooter,
  Footer: CardFooter,
});
