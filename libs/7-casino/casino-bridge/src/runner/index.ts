/** How every casino feature is put together: a schema, modules, their machines, and perhaps a view. */
export { createHeadlessFeature, createStandaloneRun, createViewFeature } from './features';
export type { ModuleFactory } from './startRun';
export { attempt, listen } from './listen';
export { createNewestOnly, type Turn } from './newestOnly';
export { reportError, ServiceError } from './failures';
