/** How long something took, for reports. The moment is one of `performance.now()`. */
export const millisecondsSince = (moment: number): number => Math.round(performance.now() - moment);
