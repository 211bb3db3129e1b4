/*
 * Shows where a withdrawal goes. The address comes from the props and is there at once; the label
 * is added when the address book has loaded and has one for it.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VStack } from '../../../design-system/layout/VStack';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { useLoaded } from '../../../live/useLoaded';

/** The address of a withdrawal, with its label from the address book. */
export function WithdrawalRecipient({ address, currency }: { address: string; currency: string }) {
  const { value: book, reload } = useLoaded(
    (client) => client.getAddressBook({ currency, type: 'withdrawal' }),
    [currency],
    { failure: 'The name of a recipient was not loaded', isPrivate: true },
  );
  // Asks for the book on mounting, and again whenever reload changes.
  useEffect(() => void reload(), [reload]);
  // The address must match exactly, letter case included, and the first match counts. Without a
  // loaded book, a match or a label, the address stands alone.
  const label = book?.find((entry) => entry.address === address)?.label;
  return (
    <VStack space={0.5}>
      <Typography color={theme.color.lightGray[80]}>{t('WithdrawalConfirmationDrawer.recipient')}</Typography>
      <VStack space={0.5} style={styles.box} testID="mail.recipient">
        {label ? <Typography variant="subtitle1">{label}</Typography> : null}
        <Typography variant="helperText">{address}</Typography>
      </VStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  box: { padding: 12, borderRadius: 8, backgroundColor: theme.color.darkGray[60] },
});
