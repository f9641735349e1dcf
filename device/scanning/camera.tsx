import { PermissionStatus } from 'expo';
import { type BarcodeSettings, Camera, CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

import type { CodeCameraProps } from './cameraTypes';

/** Asks whether the app may use the camera. Whoever has said no before can first be told why it asks again. */
export async function mayUseCamera(explain?: () => Promise<unknown>): Promise<boolean> {
  const { granted, status, canAskAgain } = await Camera.getCameraPermissionsAsync();
  if (granted) return true;
  // The library also takes a tap beside Android's dialog for a refusal that stands, so only the request finds out.
  if (status === PermissionStatus.DENIED && canAskAgain) await explain?.();
  return (await Camera.requestCameraPermissionsAsync()).granted;
}

// An iPhone reads only the kinds that it is told.
const codes: BarcodeSettings = {
  barcodeTypes: [
    'qr',
    'aztec',
    'datamatrix',
    'pdf417',
    'ean13',
    'ean8',
    'upc_a',
    'upc_e',
    'code39',
    'code93',
    'code128',
    'codabar',
    'itf14',
  ],
};

/** The picture of the back camera. It fills its parent, and the camera runs for as long as it is drawn. */
export const CodeCamera = ({ isTorchOn, onCode, onUnavailable }: CodeCameraProps) => (
  <CameraView
    facing="back"
    enableTorch={isTorchOn}
    barcodeScannerSettings={codes}
    onBarcodeScanned={({ data }) => onCode(data)}
    onMountError={onUnavailable}
    style={StyleSheet.absoluteFill}
  />
);
