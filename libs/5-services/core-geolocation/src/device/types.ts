export interface DeviceCoordinates {
  lat: number;
  lng: number;
}

/** Each operation passes a failure of the system on to its caller. */
export interface DeviceLocationProvider {
  getPermissionStatus(): Promise<{ granted: boolean }>;
  requestPermission(): Promise<{ granted: boolean }>;
  getCurrentCoordinates(): Promise<DeviceCoordinates>;
  getServicesEnabled(): Promise<boolean>;
}
