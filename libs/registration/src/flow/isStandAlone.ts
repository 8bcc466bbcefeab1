/** Whether this build is the registration alone, as a web site of its own. None of ours is. */
export const isStandAlone = (): boolean => false;
