/*
 * Shows makers as badges that wrap onto further lines, or nothing for an empty list. Names serve
 * as keys, so they must be unique.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Badge } from '../../design-system/status/Badge';

export const BlockRFQMakersList = ({ makers }: { makers: readonly string[] }) =>
  makers.length > 0 ? (
    <HStack space={0.5} style={styles.list}>
      {makers.map((name) => (
        <Badge key={name} label={name} />
      ))}
    </HStack>
  ) : null;

const styles = StyleSheet.create({ list: { flexWrap: 'wrap', paddingTop: 8 } });
