/*
 * Renders a fixed card with a picture, a title and three duties, each a highlighted name followed
 * by its explanation. It takes no props and keeps no state.
 */
import { Image, StyleSheet } from 'react-native';
import picture from '../../assets/SecurityKeys/securityScreens.png';
import { VStack } from '../../design-system/layout/VStack';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

/** Explains what security keys can protect. */
export function SecurityKeysInfoCard() {
  // Each pair holds a name and its explanation. The texts are looked up during rendering rather
  // than once when the module loads. The names also serve as React keys, so their translations
  // must differ from each other.
  const duties = [
    [t('SecurityKeysInfoCard.loginManagement'), t('SecurityKeysInfoCard.loginManagementInfo')],
    [t('SecurityKeysInfoCard.accountManagement'), t('SecurityKeysInfoCard.accountManagementInfo')],
    [t('SecurityKeysInfoCard.walletManagement'), t('SecurityKeysInfoCard.walletManagementInfo')],
  ];
  // The colons are added here, after the title and between each name and its explanation, so
  // translations that contain their own would show two.
  return (
    <VStack space={1.5} style={styles.card}>
      <Image source={picture} style={styles.picture} />
      <Typography variant="body2SemiBold">{`${t('SecurityKeysInfoCard.title')}:`}</Typography>
      {duties.map(([duty, info]) => (
        <NestedTextContainer key={duty}>
          <Typography variant="body1SemiBold" color={theme.color.primary[200]}>
            {duty}
          </Typography>
          <Typography color={theme.color.lightGray[100]}>{`: ${info}`}</Typography>
        </NestedTextContainer>
      ))}
    </VStack>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, backgroundColor: theme.color.darkGray[80] },
  picture: { width: 120, height: 120, alignSelf: 'center' },
});
