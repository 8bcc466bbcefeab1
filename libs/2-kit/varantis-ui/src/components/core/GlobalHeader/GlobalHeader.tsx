import { GlobalHeaderMobile } from './GlobalHeaderMobile';
import type { GlobalHeaderProps } from './types';

/** The bar at the top of the app's screens. It only draws what it is given. */
export const GlobalHeader = (props: GlobalHeaderProps) => <GlobalHeaderMobile {...props} />;
