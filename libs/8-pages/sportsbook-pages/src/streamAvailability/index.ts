export { hasStreamMark, useStreamAvailability, useStreamVerdict, type StreamMetadata } from './useStreamAvailability';
