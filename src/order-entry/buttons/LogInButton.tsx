/*
 * Offers a login button that opens the account drawer, with a centred text above it while there is
 * a pending login to report. Whether the drawer is open is kept here, while the state of switching
 * subaccounts comes from its own hook and is handed on to the drawer together with its setter.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SwitchAccountDrawer } from '../../accounts/SwitchAccountDrawer';
import { useIsSwitchingAccount } from '../../accounts/useIsSwitchingAccount';
import { Button } from '../../design-system/buttons/Button';
import { Typography } from '../../design-system/text/Typography';
import { usePendingLoginText } from '../../home/usePendingLoginText';
import { t } from '../../i18n/translate';

/** Replaces the buttons of an order form while nobody is logged in. */
export function LogInButton() {
  // The drawer is rendered even while closed and follows this flag, so opening and closing it
  // doesn't mount it anew.
  const [isOpen, setIsOpen] = useState(false);
  const [isSwitchingSubaccount, setIsSwitchingSubaccount] = useIsSwitchingAccount();
  // This is a message id and not the finished text, so it still goes through t; when it is empty,
  // the paragraph is left out.
  const pendingLoginText = usePendingLoginText();
  return (
    <>
      {pendingLoginText && (
        <Typography variant="body3" style={styles.text}>
          {t(pendingLoginText)}
        </Typography>
      )}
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

const styles = StyleSheet.create({ text: { marginTop: 8, textAlign: 'center' }, button: { marginTop: 8 } });
