import { act } from '@testing-library/react-native';
import { useEffect } from 'react';

import type { CodeCameraProps } from '@/device/scanning/cameraTypes';

const camera: { isAllowed: boolean; running?: CodeCameraProps } = { isAllowed: true };

export const allowCamera = (isAllowed: boolean) => void (camera.isAllowed = isAllowed);
export const cameraState = () => (camera.running ? (camera.running.isTorchOn ? 'lit' : 'on') : 'off');

/** Holds a code before the camera for one frame. A camera that is off sees nothing. */
export const showToCamera = (text: string) => act(async () => camera.running?.onCode(text));

export const mayUseCamera = async () => camera.isAllowed;

export function CodeCamera(props: CodeCameraProps) {
  useEffect(() => {
    camera.running = props;
    return () => void (camera.running = undefined);
  });
  return null;
}
