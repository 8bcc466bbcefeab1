export { deviceLocationProvider, resolveDeviceCoordinates } from './deviceLocationProvider';
export type { DeviceCoordinates, DeviceLocationProvider } from './types';
