import { Children, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';

/** A few cards, or a text in their place. */
export function ItemList({ children, emptyText }: { children?: ReactNode; emptyText?: string }) {
  if (Children.toArray(children).length === 0) return <NoMatchingResult text={emptyText} style={styles.message} />;
  return <VStack space={1}>{children}</VStack>;
}

const styles = StyleSheet.create({ message: { height: 180 } });
