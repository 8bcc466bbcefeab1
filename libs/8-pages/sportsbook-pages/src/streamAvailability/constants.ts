export const DMA_CACHE_TTL_MS = 300_000;
export const SESSION_KEEPALIVE_INTERVAL_MS = 600_000;
/** The streaming service learns of a bet a little after the player does. */
export const BET_RETRY_DELAY_MS = 4000;
export const FULLSCREEN_THROTTLE_MS = 500;
export const GENIUS_DELIVERY_TYPE = 'hls';
export const GENIUS_DURATION = 0;

/** What the Genius token endpoint puts in `errors[0].code`. */
export const StreamErrorCode = {
  ANY_BET_REQUIRED: 'BG-00001',
  EVENT_BET_REQUIRED: 'BG-00002',
  DELIVERY_UNAVAILABLE: 'BG-00003',
} as const;

export const StreamErrorMessage = {
  LOGIN_REQUIRED: 'Login to view the stream',
  INVALID_LOCATION: 'Invalid location',
  BET_REQUIRED: 'Place a bet to watch live',
  EVENT_BET_REQUIRED: 'Place a bet on this game to watch video',
  STREAM_ERROR: 'We are currently experiencing issues with the stream.',
} as const;
