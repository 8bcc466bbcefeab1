export { Grid } from './Grid';
export { _isWeb } from './gridMath';
