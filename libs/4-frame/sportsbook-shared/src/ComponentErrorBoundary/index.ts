export { ComponentErrorBoundary } from './ComponentErrorBoundary';
