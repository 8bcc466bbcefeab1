export { Dot, Dots } from './Dots';
export { Loading } from './Loading';
export { LoadingStyles } from './loadingStyles';
export { Spinner, SpinnerSvg } from './Spinner';
export type { LoadingProps } from './types';
export { useLoading } from './useLoading';
