/**
 * Lets TypeScript accept style sheet imports; whatever they export is `any`.
 */
declare module '*.css';
