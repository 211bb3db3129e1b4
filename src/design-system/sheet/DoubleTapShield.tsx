import { useContext, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { Pressable } from '../press/Pressable';

interface DoubleTapShieldProps {
  /** ms */
  duration?: number;
}

/**
 * Covers its parent for a moment after it appears or is uncovered, so that the second tap of a double tap presses
 * neither the sheet that the first one has opened nor what was below a sheet that it has closed.
 */
export function DoubleTapShield({ duration = 250 }: DoubleTapShieldProps) {
  const isCovered = useContext(CoveredContext);
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    if (isCovered) return;
    const timer = setTimeout(() => setIsUp(false), duration);
    return () => {
      clearTimeout(timer);
      setIsUp(true);
    };
  }, [isCovered, duration]);
  return isUp && <Pressable style={styles.shield} />;
}

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 10 },
});
