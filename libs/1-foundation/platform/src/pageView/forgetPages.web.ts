/** A browser keeps the cookies of framed pages by its own rules. */
export const forgetPages = (): void => {};
