import { StyleSheet, View } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { useIsMandatoryTfaCompliant } from '../../home/useIsMandatoryTfaCompliant';
import { t } from '../../i18n/translate';
import { AddressBox } from '../AddressBox';
import { BrandedQRCode } from './BrandedQRCode';
import { useDepositAddress } from './useDepositAddress';

/** Where to send the money, and the way to a new address. */
export function DepositAddress({ currency }: { currency: string }) {
  const { depositAddress, hasNone, getNewAddress, isCreating } = useDepositAddress(currency);
  const isCompliant = useIsMandatoryTfaCompliant();
  return (
    <VStack space={2}>
      {depositAddress !== '' && (
        <View style={styles.code}>
          <BrandedQRCode value={depositAddress} />
        </View>
      )}
      <AddressBox label={t('DepositAddress.address')} address={depositAddress} />
      {/* A user who doesn't see the address yet would take this for the way to it */}
      {(hasNone || (currency === 'BTC' && depositAddress !== '')) && (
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

const styles = StyleSheet.create({ code: { marginVertical: 24 } });
