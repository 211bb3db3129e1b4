/*
 * Reads and requests the permission through the phone's camera library, reduced to its status, and
 * shows a live picture that only looks for QR codes.
 */
import { CameraView, Camera as Device } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { Camera } from './Camera.types';

export const camera: Camera = {
  canScan: true,
  readPermission: async () => (await Device.getCameraPermissionsAsync()).status,
  askPermission: async () => (await Device.requestCameraPermissionsAsync()).status,
  // Without `onScan` the library gets no handler either. With it, only the text of a code is
  // passed on.
  View: ({ onScan }) => (
    <CameraView
      style={StyleSheet.absoluteFill}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={onScan && (({ data }) => onScan({ data }))}
    />
  ),
};
