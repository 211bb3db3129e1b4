/*
 * Stacks the given cards with a notice above them that depends on the load status, or hands the
 * status and the empty text to a message when there is no card.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { IncompleteNotice } from '../../design-system/lists/IncompleteNotice';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import type { LoadStatus } from '../../store/LoadStatus';

type ItemListProps = { children?: ReactNode; status?: LoadStatus; emptyText?: string };

/** A few cards or, without any, the loading state, a failure or an empty text. */
export function ItemList({ children, status, emptyText }: ItemListProps) {
  // Children.toArray drops null, undefined and booleans and flattens arrays, so an empty map
  // result next to a false condition counts as no children, which children.length would not show.
  if (Children.toArray(children).length > 0) {
    return (
      <VStack space={1}>
        {status && <IncompleteNotice status={status} />}
        {children}
      </VStack>
    );
  }
  return <NoMatchingResult status={status} text={emptyText} style={styles.message} />;
}

const styles = StyleSheet.create({ message: { height: 180 } });
