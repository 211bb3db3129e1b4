/*
 * Shows the user's deposit address in one of two forms, depending on the load status. Until the
 * hook reports 'loaded', a placeholder of fixed height carries the status; after that come the QR
 * code, the address text and possibly a button that asks the exchange for an address.
 */
import { StyleSheet, View } from 'react-native';
import { useIsMandatoryTfaCompliant } from '../../accounts/useIsMandatoryTfaCompliant';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { t } from '../../i18n/translate';
import { AddressBox } from '../AddressBox';
import { BrandedQRCode } from './BrandedQRCode';
import { useDepositAddress } from './useDepositAddress';

/** The deposit address as a QR code and as text, with a button that creates a new one. */
export function DepositAddress({ currency }: { currency: string }) {
  // hasNone and an empty depositAddress differ: the address is also empty while nothing has been
  // received, whereas hasNone needs an answer without an address. BTC gets the button even when an
  // address exists.
  const { depositAddress, status, hasNone, getNewAddress, isCreating } = useDepositAddress(currency);
  const isCompliant = useIsMandatoryTfaCompliant();
  if (status !== 'loaded') return <NoMatchingResult status={status} style={styles.missing} />;
  return (
    <VStack space={2}>
      {depositAddress !== '' && (
        <View style={styles.code}>
          <BrandedQRCode value={depositAddress} />
        </View>
      )}
      <AddressBox label={t('DepositAddress.address')} address={depositAddress} />
      {(currency === 'BTC' || hasNone) && (
        <Button
          icon="squaredPlus"
          isDisabled={!isCompliant || isCreating}
          onPress={() => void getNewAddress()}
          testID="create-address"
        >
          {t('DepositAddress.generateDepositAddress')}
        </Button>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({ code: { marginVertical: 24 }, missing: { height: 160 } });
