export {
  hasStreamMark,
  useDMAValidation,
  useStreamAvailability,
  useStreamVerdict,
  type StreamMetadata,
} from './useStreamAvailability';
