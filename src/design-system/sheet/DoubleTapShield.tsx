import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { Pressable } from '../press/Pressable';

const AFTER_OPENING_MS = 250;
/** The closed sheet itself takes the taps while it slides away, so this has to last longer. */
const AFTER_CLOSING_MS = 400;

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
  const duration = useRef(AFTER_OPENING_MS);
  useEffect(() => {
    if (isCovered) {
      duration.current = AFTER_CLOSING_MS;
      setIsUp(true);
      return;
    }
    const timer = setTimeout(() => setIsUp(false), duration.current);
    return () => clearTimeout(timer);
  }, [isCovered]);
  return isUp && <Pressable style={styles.shield} />;
}

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 10 },
});
