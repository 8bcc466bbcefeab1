/**
 * Names the events through which the native location module reports to its listeners;
 * nativeModule.ts builds its union of accepted event names from these exported values, so an
 * export added here widens that union too.
 */
export const GEOCOMPLY_GEOLOCATION_AVAILABLE_EVENT = 'onGeolocationAvailable';
export const GEOCOMPLY_GEOLOCATION_FAILED_EVENT = 'onGeoComplyError';
export const GEOCOMPLY_MYIP_SUCCESS_EVENT = 'onMyIpSuccessEvent';
export const GEOCOMPLY_MYIP_FAILED_EVENT = 'onMyIpFailedEvent';
export const GEOCOMPLY_GEOLOCATION_CANCELLATION_FINISHED_EVENT = 'onGeolocationCancellationFinishedEvent';
export const GEOCOMPLY_GEOLOCATION_STOPPED_UPDATING_EVENT = 'onGeolocationStoppedUpdatingEvent';
export const GEOCOMPLY_GEOLOCATION_BLUETOOTH_ERROR_EVENT = 'onGeolocationBluetoothErrorEvent';
export const GEOCOMPLY_TRACK_ACTIVITY_EVENT = 'onTrackActivityEvent';
