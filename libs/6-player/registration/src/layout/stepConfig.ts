import { useRoute } from 'expo-router';
import { pathToConfig, type StepConfig } from '../flow/stepConfigs';

/** A step's path is the name of its route. */
export const useStepConfig = (): StepConfig | undefined => pathToConfig(useRoute().name);
