import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '../press/Pressable';

/** Covers its parent for a moment, so that the second tap of a double tap doesn't press what has just appeared. */
export function DoubleTapShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), 250);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <Pressable style={styles.shield} />;
}

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 10 },
});
