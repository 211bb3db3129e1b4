/*
 * Stacks rows in a clipped, rounded block under an optional title. It works on the elements it is
 * given, not on what they render, so the last row has to accept `style` and apply it for its gap
 * to disappear.
 */
import { Children, cloneElement, isValidElement, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { StackProps } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

export const darkMenuGroup = { titleColor: theme.color.lightGray[80] };

type Row = ReactElement<{ style?: StyleProp<ViewStyle> }>;

/** A rounded group of rows. The last row gets a `style` that removes its bottom gap. */
export function MenuGroup({ children, title, ...props }: StackProps & { title?: string }) {
  // `toArray` drops null and false, so a row hidden by a condition is never taken for the last
  // one. It doesn't open fragments: a fragment counts as a single row.
  const rows = Children.toArray(children).filter((child): child is Row => isValidElement(child));
  // Takes the row out of `rows`, so that it isn't rendered twice. Without children it is undefined
  // and the block stays empty.
  const last = rows.pop();
  return (
    <VStack {...props}>
      {title && (
        <Typography variant="subtitle1" color={darkMenuGroup.titleColor} style={styles.title}>
          {title}
        </Typography>
      )}
      <VStack style={styles.block}>
        {rows}
        {last && cloneElement(last, { style: [last.props.style, styles.last] })}
      </VStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 12 },
  block: { borderRadius: 16, overflow: 'hidden' },
  last: { marginBottom: 0 },
});
