/*
 * Shows the logo with the version of the app centred below it.
 */
import { Image, StyleSheet } from 'react-native';
import logo from '../../assets/zolvant-logo.png';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { appVersion } from '../../platform/device/device';

/**
 * The line break in the template puts the version under its label. If appVersion is null or
 * undefined, the second line is just "v", not "vundefined".
 */
export const VersionBlock = () => (
  <VStack space={1} alignItems="center">
    <Image source={logo} alt="Zolvant" style={styles.logo} />
    <Typography style={styles.text}>{`${t('settings.versionText')}\nv${appVersion ?? ''}`}</Typography>
  </VStack>
);

const styles = StyleSheet.create({
  logo: { width: 64, height: 64, borderRadius: 6 },
  text: { textAlign: 'center' },
});
