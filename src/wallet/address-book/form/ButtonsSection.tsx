/*
 * Shows cancel and submit side by side and leaves both actions to the caller.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../design-system/buttons/Button';
import { HStack } from '../../../design-system/layout/HStack';
import { t } from '../../../i18n/translate';

/**
 * `isValid` locks just the submit button, so an incomplete form can still be cancelled.
 */
type ButtonsSectionProps = { handleCancel: () => void; handleSubmit: () => void; isValid: boolean };

export const ButtonsSection = ({ handleCancel, handleSubmit, isValid }: ButtonsSectionProps) => (
  <HStack space={1}>
    <Button variant="secondary" onPress={handleCancel} style={styles.button} testID="address-form.cancel">
      {t('AddWithdrawalAddressScreen.cancel')}
    </Button>
    <Button isDisabled={!isValid} onPress={handleSubmit} style={styles.button} testID="address-form.submit">
      {t('AddWithdrawalAddressScreen.submit')}
    </Button>
  </HStack>
);

/**
 * Both buttons grow equally, whatever the length of their translated texts.
 */
const styles = StyleSheet.create({ button: { flex: 1 } });
