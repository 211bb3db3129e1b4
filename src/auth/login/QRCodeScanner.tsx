import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState } from '../../platform/app-state/appState';
import type { ScanEvent } from '../../platform/camera/Camera.types';
import { camera } from '../../platform/camera/camera';
import { useIsAppCovered } from '../../session/useIsAppCovered';

interface QRCodeScannerProps {
  /** Missing until the user has answered */
  hasPermission?: boolean;
  /** Keeps further codes back */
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
    // The question itself takes the user out of the app and back, and the device's settings may have changed the answer
    const answer = hasAsked.current ? camera.readPermission() : camera.askPermission();
    hasAsked.current = true;
    void answer.catch(() => 'denied').then(handlePermission);
  }, [isActive, handlePermission]);

  // Nobody gets past the lock with a code of their own
  if (!hasPermission || isCovered) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <camera.View onScan={isScanned ? undefined : handleCodeScanned} />
    </View>
  );
}
