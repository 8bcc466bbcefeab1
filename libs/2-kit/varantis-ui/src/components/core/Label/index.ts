export { Label } from './Label';
export { LabelStyles } from './LabelStyles';
