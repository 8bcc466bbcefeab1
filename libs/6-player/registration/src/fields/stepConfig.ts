import { pathToConfig, type StepConfig } from '@varantis/sign-up-journey/flow';
import { useRoute } from 'expo-router';

/** A step's path is the name of its route. */
export const useStepConfig = (): StepConfig | undefined => pathToConfig(useRoute().name);
