import { Image, StyleSheet } from 'react-native';
import tradeExpired from '../../assets/blockRfq/tradeExpired.png';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { usePendingLoginText } from '../../home/usePendingLoginText';
import { t } from '../../i18n/translate';

export const BlockRFQNotLoggedIn = () => (
  <VStack space={1} alignItems="center" justifyContent="center" style={styles.page}>
    <Image source={tradeExpired} style={styles.picture} />
    <Typography variant="h6" style={styles.text}>
      {t(usePendingLoginText() ?? 'BlockRFQScreen.pleaseLogIn')}
    </Typography>
  </VStack>
);

const styles = StyleSheet.create({
  // Moves picture and text above the middle
  page: { flex: 1, paddingHorizontal: 16, paddingBottom: 200 },
  picture: { width: 100, height: 100 },
  text: { textAlign: 'center' },
});
