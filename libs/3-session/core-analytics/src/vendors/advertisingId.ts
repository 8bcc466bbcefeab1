/** The platform's advertising-id service. This build asks for no such id. */
export const advertisingId = {
  get: async (): Promise<string | null> => {
    throw new Error('No advertising id in this build');
  },
};
