import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SwitchAccountDrawer } from '../../accounts/SwitchAccountDrawer';
import { useIsSwitchingAccount } from '../../accounts/useIsSwitchingAccount';
import { Button } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';

/** Replaces the buttons of an order form while nobody is logged in. */
export function LogInButton() {
  const [isOpen, setIsOpen] = useState(false);
  const [isSwitchingSubaccount, setIsSwitchingSubaccount] = useIsSwitchingAccount();
  return (
    <>
      <Button style={styles.button} testID="orderForm.login" onPress={() => setIsOpen(true)}>
        {t('orderForm.login')}
      </Button>
      <SwitchAccountDrawer
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        isSwitchingSubaccount={isSwitchingSubaccount}
        setIsSwitchingSubaccount={setIsSwitchingSubaccount}
      />
    </>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });
