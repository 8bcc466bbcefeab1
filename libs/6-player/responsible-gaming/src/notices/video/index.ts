export { RgVideoModal } from './RgVideoModal';
export { AtRiskSchema } from './useAtRisk';
