/*
 * Asks for the camera when it mounts, and draws the camera view only once that is granted. Through
 * `ref` the parent takes a picture, which passes through `keepPicture` before its result is
 * returned; `onProblem` hears of a refusal or a failure.
 */
import { permissions } from '@varantis/platform';
import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CameraProps } from './cameraTypes';
import { keepPicture, removeLeftovers } from './pictures';

/** What the phone's camera sees. It asks for permission where there is none yet. */
export function Camera({ ref, facing, onReady, onProblem }: CameraProps) {
  const view = useRef<CameraView>(null);
  const [isAllowed, setIsAllowed] = useState(false);

  useImperativeHandle(ref, () => ({
    async takePicture(quality) {
      const picture = await view.current?.takePictureAsync({ quality, shutterSound: false });
      // Without permission no view is mounted, so `view.current` is null and the call ends here.
      if (!picture?.uri) throw new Error('The camera is not ready');
      return keepPicture(picture.uri);
    },
  }));

  // Lets the effect run once per mount and still call the latest `onProblem`.
  const report = useEffectEvent(onProblem);
  useEffect(() => {
    removeLeftovers();
    let isOver = false;
    permissions.ask('camera').then(
      ({ granted }) => {
        // The answer may come after the screen has gone; it must then report nothing.
        if (isOver) return;
        setIsAllowed(granted);
        if (!granted) report('refused');
      },
      () => !isOver && report('missing'),
    );
    return () => {
      isOver = true;
    };
  }, []);

  if (!isAllowed) return null;
  return (
    <CameraView
      ref={view}
      facing={facing}
      style={StyleSheet.absoluteFill}
      onCameraReady={onReady}
      onMountError={() => onProblem('missing')}
    />
  );
}
