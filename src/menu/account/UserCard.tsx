/*
 * Shows who is logged in: a picture, the account switcher with the username, the email, and badges
 * for the margin model and the main account. The values come straight from the store, so the card
 * takes no props and follows a change of account. Pressing the margin badge leads to the screen
 * about margin types.
 */
import { Image, StyleSheet, View } from 'react-native';
import { AccountSwitcher } from '../../accounts/AccountSwitcher';
import picture from '../../assets/illustrations/user.png';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import {
  accountTypeSelector,
  emailSelector,
  marginModelSelector,
  usernameSelector,
} from '../../store/selectors/userSelectors';
import { MarginModelBadge } from '../../trading/MarginModelBadge';

export function UserCard() {
  const navigation = useAppNavigation();
  const username = useAppSelector(usernameSelector);
  const email = useAppSelector(emailSelector);
  const marginModel = useAppSelector(marginModelSelector);
  // The tag for the main account hangs on the negation of this, so it appears for any account type
  // other than 'subaccount', including one that isn't known yet.
  const isSubaccount = useAppSelector(accountTypeSelector) === 'subaccount';

  return (
    <HStack space={1.5} style={styles.card}>
      <View style={styles.frame}>
        <Image source={picture} style={styles.picture} />
      </View>
      <VStack space={0.5} style={styles.texts}>
        <HStack justifyContent="space-between" space={1}>
          <AccountSwitcher username={username} withoutLeftIcon />
          <HStack space={0.5}>
            <MarginModelBadge marginModel={marginModel} onPress={() => navigation.navigate(Screens.MarginTypes)} />
            {!isSubaccount && (
              <View style={styles.tag}>
                <Typography variant="helperText">{t('userCardAccountType.main')}</Typography>
              </View>
            )}
          </HStack>
        </HStack>
        <Typography variant="body3" color={theme.color.lightGray[200]} numberOfLines={1} style={styles.email}>
          {email}
        </Typography>
      </VStack>
    </HStack>
  );
}

/**
 * The frame makes a ring of 2 around the picture: 48 + 2 * 2 = 52, and the radii 26 and 24 are
 * half of each size, which keeps both round. Change these numbers together. The limited width of
 * the email works with numberOfLines to cut a long address short.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 4, paddingBottom: 16 },
  frame: { padding: 2, borderRadius: 26, backgroundColor: theme.color.lightGray[80] },
  picture: { width: 48, height: 48, borderRadius: 24 },
  texts: { flex: 1 },
  email: { maxWidth: 160 },
  tag: { paddingHorizontal: 6, borderRadius: 8, backgroundColor: theme.color.darkGray[40] },
});
