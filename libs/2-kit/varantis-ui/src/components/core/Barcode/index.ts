export { Barcode } from './Barcode';
export { encodeCode128 } from './code128';
