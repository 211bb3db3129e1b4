import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { useAccountScopes } from '../../session/useAccountScopes';

type ItemListProps = {
  children: ReactNode;
  isEmpty: boolean;
  emptyText?: string;
  /** For a login that may not read what the user trades */
  noPermissionsText: string;
};

export function ItemList({ children, isEmpty, emptyText, noPermissionsText }: ItemListProps) {
  const { trade } = useAccountScopes();
  if (!trade.read) return <NoMatchingResult text={noPermissionsText} style={styles.message} />;
  if (isEmpty) return <NoMatchingResult text={emptyText} style={styles.message} />;
  return <VStack space={1}>{children}</VStack>;
}

const styles = StyleSheet.create({ message: { height: 180 } });
