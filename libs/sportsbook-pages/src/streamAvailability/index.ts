export { useDMAValidation, useStreamAvailability, type StreamMetadata } from './useStreamAvailability';
