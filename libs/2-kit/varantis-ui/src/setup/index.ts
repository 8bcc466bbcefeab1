export { setupVUIConfig } from './vuiConfig';
