export { VersionInfo } from './VersionInfo';
