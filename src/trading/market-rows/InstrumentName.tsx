import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography, type TypographyProps } from '../../design-system/text/Typography';

/**
 * An instrument's name on one line. If it is too long, its currencies are cut off, since the rest tells it apart from
 * its neighbours.
 */
export function InstrumentName({ name, ...props }: Omit<TypographyProps, 'children'> & { name: string }) {
  const dash = name.indexOf('-');
  const currencies = dash < 0 ? name : name.slice(0, dash);
  return (
    <HStack style={styles.line}>
      <Typography numberOfLines={1} {...props} style={styles.line}>
        {currencies}
      </Typography>
      <Typography numberOfLines={1} {...props} style={styles.rest}>
        {name.slice(currencies.length)}
      </Typography>
    </HStack>
  );
}

const styles = StyleSheet.create({ line: { flexShrink: 1, minWidth: 0 }, rest: { flexShrink: 0 } });
