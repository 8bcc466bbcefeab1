import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { CameraProblem, CameraProps } from './cameraTypes';

const FACING = { front: 'user', back: 'environment' } as const;
/** An ID has to be legible. */
const SIZE = { width: { ideal: 1920 }, height: { ideal: 1080 } };

const problemOf = (error: unknown): CameraProblem =>
  error instanceof DOMException && ['NotAllowedError', 'SecurityError'].includes(error.name) ? 'refused' : 'missing';

const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

/** What the browser's camera sees. The browser asks for permission by itself. */
export function Camera({ ref, facing, onReady, onProblem }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => ({
    async takePicture(quality) {
      const source = video.current;
      const canvas = document.createElement('canvas');
      canvas.width = source?.videoWidth ?? 0;
      canvas.height = source?.videoHeight ?? 0;
      const context = canvas.getContext('2d', { alpha: false });
      if (!source || !context || !canvas.width) throw new Error('The camera is not ready');
      context.drawImage(source, 0, 0);
      // The picture itself, and no address of it that would have to be released.
      return canvas.toDataURL('image/jpeg', quality);
    },
  }));

  const report = useEffectEvent(onProblem);
  useEffect(() => {
    let isOver = false;
    let stream: MediaStream | undefined;
    async function start() {
      // A page that is not served securely has no media devices.
      const opened = await navigator.mediaDevices?.getUserMedia({ video: { facingMode: FACING[facing], ...SIZE } });
      if (!opened) throw new Error('No camera');
      // Its light must not stay on for a screen that has gone.
      if (isOver || !video.current) return stop(opened);
      stream = opened;
      // Unplugged, or taken back in the browser's settings.
      opened.getVideoTracks()[0]?.addEventListener('ended', () => !isOver && report('missing'));
      video.current.srcObject = opened;
    }
    start().catch((error: unknown) => !isOver && report(problemOf(error)));
    return () => {
      isOver = true;
      if (stream) stop(stream);
    };
  }, [facing]);

  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      aria-hidden
      onLoadedData={onReady}
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        // People expect a mirror, but can't read in one.
        transform: facing === 'front' ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
