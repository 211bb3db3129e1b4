import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState } from '../../platform/app-state/appState';
import type { ScanEvent } from '../../platform/camera/Camera.types';
import { camera } from '../../platform/camera/camera';
import { useIsAppCovered } from '../../session/useIsAppCovered';

interface QRCodeScannerProps {
  /** Undefined until the user has answered the permission dialog */
  hasPermission?: boolean;
  /** Ignores further codes */
  isScanned: boolean;
  handleCodeScanned: (event: ScanEvent) => void;
  handlePermission: (status: string) => void;
}

export function QRCodeScanner({ hasPermission, isScanned, handleCodeScanned, handlePermission }: QRCodeScannerProps) {
  const isActive = useAppState() === 'active';
  const isCovered = useIsAppCovered();
  const hasAsked = useRef(false);

  useEffect(() => {
    if (!isActive) return;
    // The permission dialog itself pauses and resumes the app; later, the user may have changed the device's settings
    const answer = hasAsked.current ? camera.readPermission() : camera.askPermission();
    hasAsked.current = true;
    void answer.catch(() => 'denied').then(handlePermission);
  }, [isActive, handlePermission]);

  // Stops scanning while the app is locked, so that nobody can log in with their own code
  if (!hasPermission || isCovered) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <camera.View onScan={isScanned ? undefined : handleCodeScanned} />
    </View>
  );
}
