/*
 * Stacks the disclaimer above the visitors' header. It is memoized and takes no props, so a
 * re-render of the home screen doesn't reach it through its parent.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { AnonymousHeader } from '../AnonymousHeader';
import { DisclaimerAlert } from '../alerts/DisclaimerAlert';

/** The home screen's content for visitors. */
export const AnonymousContent = memo(function AnonymousContent() {
  return (
    <VStack space={2} style={styles.block}>
      <DisclaimerAlert />
      <AnonymousHeader />
    </VStack>
  );
});

const styles = StyleSheet.create({ block: { paddingHorizontal: 12, paddingBottom: 16 } });
