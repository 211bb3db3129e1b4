import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScanEvent } from '../../platform/camera/Camera.types';
import { camera } from '../../platform/camera/camera';

interface QRCodeScannerProps {
  /** Missing until the user has answered */
  hasPermission?: boolean;
  /** Keeps further codes back */
  isScanned: boolean;
  handleCodeScanned: (event: ScanEvent) => void;
  /** Asks for the permission anew whenever it changes */
  handlePermission: (status: string) => void;
}

export function QRCodeScanner({ hasPermission, isScanned, handleCodeScanned, handlePermission }: QRCodeScannerProps) {
  useEffect(() => {
    let isLatest = true;
    const ask = async () => {
      const status = await camera.askPermission();
      if (isLatest) handlePermission(status);
    };
    void ask();
    return () => {
      isLatest = false;
    };
  }, [handlePermission]);

  if (!hasPermission) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <camera.View onScan={isScanned ? undefined : handleCodeScanned} />
    </View>
  );
}
