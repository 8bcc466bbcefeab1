export {
  useDMAValidation,
  useStreamAvailability,
  useStreamVerdict,
  type StreamMetadata,
} from './useStreamAvailability';
