/*
 * Asks the user to confirm a removal and shows which address is meant. The sheet doesn't remove
 * anything itself: the confirm button closes it and then calls onRemove, while cancelling or
 * dismissing just closes it. Its link to the request is the sending state, which disables the
 * confirm button while a removal is under way.
 */
import { StyleSheet } from 'react-native';
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Dot } from '../Dot';
import { useWalletRequest } from '../useWalletRequest';
import { entryName } from './entryName';
import { formatAddedTime } from './formatAddedTime';

type RemoveAddressDrawerProps = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Undefined before an address has been picked, and again once the removed address has left the
   * book. The card is then left out while the explanations and buttons stay.
   */
  entry: AddressBookEntryRecord | undefined;
  /**
   * Takes no address, so the parent must remember which one the sheet was opened for.
   */
  onRemove: () => void;
};

export function RemoveAddressDrawer({ isOpen, onClose, entry, onRemove }: RemoveAddressDrawerProps) {
  // The request is started elsewhere; here its name is used just to follow its progress. A second
  // removal can't be confirmed until the first has finished.
  const { isSending } = useWalletRequest('removeAddress');
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onClose} title={t('WithdrawRemoveAddressDrawer.confirmRemoval')} space={2}>
      <Typography>{t('WithdrawRemoveAddressDrawer.info1')}</Typography>
      {entry && (
        <VStack space={0.5} style={styles.card}>
          <HStack justifyContent="space-between" space={1}>
            <Typography variant="body1SemiBold" style={styles.name}>
              {entryName(entry)}
            </Typography>
            <HStack space={0.5}>
              <Dot size={4} color={theme.color.lightGray[80]} />
              <Typography variant="helperText" color={theme.color.lightGray[80]}>
                {formatAddedTime(entry.creation_timestamp)}
              </Typography>
            </HStack>
          </HStack>
          <Typography variant="body3">{entry.address}</Typography>
        </VStack>
      )}
      <Typography>{t('WithdrawRemoveAddressDrawer.info2')}</Typography>
      <Typography>{t('WithdrawRemoveAddressDrawer.info3')}</Typography>
      <HStack space={1}>
        <Button variant="secondary" onPress={onClose} style={styles.button}>
          {t('WithdrawRemoveAddressDrawer.cancel')}
        </Button>
        <Button
          isDisabled={isSending}
          onPress={() => {
            // Closing comes first, so the sheet doesn't stay open during the request. The outcome
            // is not awaited here, and whoever supplies onRemove has to deal with a failure. The
            // parent must keep the address after onClose, since onRemove still needs it.
            onClose();
            onRemove();
          }}
          style={styles.button}
          testID="remove-address.confirm"
        >
          {t('WithdrawRemoveAddressDrawer.confirm')}
        </Button>
      </HStack>
    </BottomSheet>
  );
}

/**
 * Equal flex gives both buttons the same width, and the name shrinks to leave room for the date.
 */
const styles = StyleSheet.create({
  card: { padding: 12, borderRadius: 8, backgroundColor: theme.color.darkGray[60] },
  name: { flexShrink: 1 },
  button: { flex: 1 },
});
