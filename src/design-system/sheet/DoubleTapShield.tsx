import { useContext, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { DOUBLE_TAP_MS } from '../press/doubleTap';
import { Pressable } from '../press/Pressable';

interface DoubleTapShieldProps {
  /** For a parent that no tap has opened */
  isDownAtFirst?: boolean;
}

/**
 * Covers its parent for a moment after it appears or is uncovered, so that the second tap of a double tap presses
 * neither the sheet that the first one has opened nor what was below a sheet that it has closed.
 */
export function DoubleTapShield({ isDownAtFirst = false }: DoubleTapShieldProps) {
  const isCovered = useContext(CoveredContext);
  const [isUp, setIsUp] = useState(!isDownAtFirst);
  useEffect(() => {
    if (isCovered) {
      setIsUp(true);
      return;
    }
    const timer = setTimeout(() => setIsUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isCovered]);
  return isUp && <Pressable style={styles.shield} />;
}

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 10 },
});
