import { StyleSheet } from 'react-native';
import { Typography } from '../../../design-system/text/Typography';
import { prepareInfo } from './prepareInfo';

type InfoValueProps = { transaction: Parameters<typeof prepareInfo>[0]; accounts: Parameters<typeof prepareInfo>[1] };

/** The description of an entry, on as many lines as it needs. */
export const InfoValue = ({ transaction, accounts }: InfoValueProps) => (
  <Typography variant="body3" ellipsizeMode="clip" style={styles.text}>
    {prepareInfo(transaction, accounts)}
  </Typography>
);

const styles = StyleSheet.create({ text: { maxWidth: '70%', textAlign: 'right' } });
