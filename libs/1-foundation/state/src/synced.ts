/** A value of a store that is kept on the device or fetched: apart, since few stores need the code for it. */
export { synced } from '@legendapp/state/sync';
