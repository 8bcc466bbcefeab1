export { deviceLocationProvider, resolveDeviceCoordinates } from './deviceLocationProvider';
