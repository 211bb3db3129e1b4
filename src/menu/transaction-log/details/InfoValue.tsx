import { StyleSheet } from 'react-native';
import { Typography } from '../../../design-system/text/Typography';
import { prepareInfo } from './prepareInfo';

type InfoValueProps = { transaction: Parameters<typeof prepareInfo>[0]; accounts: Parameters<typeof prepareInfo>[1] };

/** What an entry was about, on as many lines as that takes. */
export const InfoValue = ({ transaction, accounts }: InfoValueProps) => (
  <Typography variant="body3" ellipsizeMode="clip" style={styles.text}>
    {prepareInfo(transaction, accounts)}
  </Typography>
);

const styles = StyleSheet.create({ text: { maxWidth: '70%', textAlign: 'right' } });
