/*
 * Shows a label and, once there is an address, a bordered row with the address as selectable text,
 * a divider and a copy button. The caller owns the address; the copy button passes exactly the
 * displayed string to the clipboard hook.
 */
import { StyleSheet } from 'react-native';
import { InputElementDivider } from '../design-system/inputs/InputElementDivider';
import { useClipboard } from '../design-system/inputs/useClipboard';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { IconButton } from '../design-system/press/IconButton';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';

/** An address with a button that copies it. Without an address, only the label shows. */
export function AddressBox({ label, address }: { label: string; address: string | undefined }) {
  // Called before the address is checked, so the order of hooks stays the same when an address
  // arrives later.
  const { saveToClipboard } = useClipboard();
  // The label is outside the condition, so it keeps its place while the address is undefined.
  return (
    <VStack space={0.5}>
      <Typography variant="body1SemiBold">{label}</Typography>
      {address && (
        <HStack space={1.5} style={styles.box}>
          <Typography selectable style={styles.address} testID="address">
            {address}
          </Typography>
          <InputElementDivider height="100%" />
          <IconButton
            icon="copy"
            touchHeight={48}
            biggerHitbox
            aria-label={t('ActivationCode.copy')}
            onPress={() => void saveToClipboard(address)}
            testID="copy-address"
          />
        </HStack>
      )}
    </VStack>
  );
}

/**
 * `flex: 1` gives the address the width left over by the divider and button, so a long one wraps
 * instead of pushing the button out of the box.
 */
const styles = StyleSheet.create({
  box: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: theme.color.darkGray[10],
    borderRadius: 8,
  },
  address: { flex: 1 },
});
