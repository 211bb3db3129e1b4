/*
 * Turns the whitelist lookup results into a small bordered label with one of three states:
 * unknown, whitelisted or not whitelisted.
 */
import { StyleSheet, View } from 'react-native';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

/**
 * An address in neither collection counts as not whitelisted, so failed lookups must be listed in
 * the set.
 */
export type Whitelist = { whitelistedAddresses: string[]; whitelistedAddressesFailed: ReadonlySet<string> };

const { lightGray, primary, error } = theme.color;

/** Whether the token's issuer has whitelisted an address. */
export function WhitelistedTag({
  address,
  whitelistedAddresses,
  whitelistedAddressesFailed,
}: Whitelist & { address: string }) {
  // Failure is checked first, so an address whose lookup failed reads as unknown rather than as
  // not whitelisted.
  const [text, borderColor] = whitelistedAddressesFailed.has(address)
    ? [t('AddressBookDrawer.unknown'), lightGray[80]]
    : whitelistedAddresses.includes(address)
      ? [t('AddressBookDrawer.whitelisted'), primary[200]]
      : [t('AddressBookDrawer.notWhitelisted'), error[200]];
  return (
    <View style={[styles.tag, { borderColor }]}>
      <Typography variant="helperText">{text}</Typography>
    </View>
  );
}

const styles = StyleSheet.create({ tag: { borderWidth: 1, borderRadius: 8, paddingHorizontal: 6 } });
