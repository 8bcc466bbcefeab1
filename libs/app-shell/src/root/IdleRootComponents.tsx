/*
 * Loads four root components as separate lazy imports and mounts them through DeferredMount. Each
 * has a Dispensable of its own around it, so they do not share one wrapper.
 */
import { lazy } from 'react';
import { DeferredMount } from './DeferredMount';
import { Dispensable } from './Dispensable';

/**
 * React's lazy expects a module with a default export, so the named export is put under that key.
 */
const LiveChatOverlay = lazy(async () => ({ default: (await import('@varantis/live-chat')).LiveChatOverlay }));
const SelfServiceMergePrompt = lazy(async () => ({
  default: (await import('@varantis/login/merge')).SelfServiceMergePrompt,
}));
const MergeResultToast = lazy(async () => ({ default: (await import('@varantis/login/merge')).MergeResultToast }));
/**
 * The index can serve as the key below because this list never changes its order or length.
 */
const SiteSeoJsonLd = lazy(async () => ({ default: (await import('./useSiteJsonLd')).SiteSeoJsonLd }));

/** Root components that no first screen needs: their code comes when the app is idle. */
export function IdleRootComponents() {
  return (
    <DeferredMount>
      {[LiveChatOverlay, SelfServiceMergePrompt, MergeResultToast, SiteSeoJsonLd].map((Component, index) => (
        <Dispensable key={index}>
          <Component />
        </Dispensable>
      ))}
    </DeferredMount>
  );
}
