/*
 * Mounts four root components, each behind a lazy import, through DeferredMount. They share one
 * Suspense boundary with an empty fallback, so on first load none of them appears until all four
 * have their code.
 */
import { lazy, Suspense } from 'react';
import { DeferredMount } from './DeferredMount';

const LiveChatOverlay = lazy(async () => ({ default: (await import('@varantis/live-chat')).LiveChatOverlay }));
const SelfServiceMergePrompt = lazy(async () => ({
  default: (await import('@varantis/login/merge')).SelfServiceMergePrompt,
}));
const MergeResultToast = lazy(async () => ({ default: (await import('@varantis/login/merge')).MergeResultToast }));
/**
 * Lazy components belong at module level: created during a render, they would be new types each
 * time and lose their state.
 */
const SiteSeoJsonLd = lazy(async () => ({ default: (await import('./useSiteJsonLd')).SiteSeoJsonLd }));

/** Pieces that no first screen needs: their code comes when the app is idle. */
export function LatePieces() {
  return (
    <DeferredMount>
      <Suspense fallback={null}>
        <LiveChatOverlay />
        <SelfServiceMergePrompt />
        <MergeResultToast />
        <SiteSeoJsonLd />
      </Suspense>
    </DeferredMount>
  );
}
