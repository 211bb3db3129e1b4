/*
 * Draws one of the two cards that face each other in the approval sheet. The props are either a
 * broker or the facts about an account, and the presence of the broker key decides which card is
 * drawn. Both share the same frame and the same pair of text lines; the account's card can also
 * carry a tag in its corner that asks for a login.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { LinkedBrokerRecord } from '../../api-client/types/brokers';
import brokerPicture from '../../assets/illustrations/license.png';
import userPicture from '../../assets/illustrations/user.png';
import logInPicture from '../../assets/illustrations/user-log-in.png';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { isPageAddress } from '../../platform/links/links';
import { TopTag } from './TopTag';

type Account = {
  username: string;
  userId: number;
  isSubaccount: boolean;
  isLoggedIn: boolean;
  isConfirmationShared: boolean;
};
/**
 * None of the account's fields may be called broker, as that key tells the two apart.
 */
type Props = { broker: LinkedBrokerRecord } | Account;

/** The broker who proposes a trade, or the account that it is for. */
export function BrokerTradeApprovalTradeSideCard(side: Props) {
  // This check narrows the union, so that the account's fields can be read without casts after the
  // early return.
  if ('broker' in side) {
    // The logo is drawn only if isPageAddress accepts its address; otherwise the illustration
    // stands alone.
    const { name, description, logo_url } = side.broker;
    return (
      <View style={styles.card}>
        <HStack space={1}>
          <Image source={brokerPicture} style={styles.picture} />
          {isPageAddress(logo_url) && <Image source={{ uri: logo_url }} resizeMode="contain" style={styles.logo} />}
        </HStack>
        <Names title={name} text={description} />
      </View>
    );
  }
  const { username, userId, isSubaccount, isLoggedIn, isConfirmationShared } = side;
  // The same condition as for the buttons in BrokerTradeApprovalContent, so change both together.
  // It picks the picture as well as the tag: a logged-out account with shared confirmations gets
  // the ordinary picture and no tag.
  const needsLogIn = !isLoggedIn && !isConfirmationShared;
  return (
    <View style={styles.card}>
      <HStack space={1} style={styles.account}>
        <Image source={needsLogIn ? logInPicture : userPicture} style={styles.picture} />
        <Badge variant="transparent" label={`UID: ${userId}`} />
      </HStack>
      <Names
        title={username}
        text={t(
          isSubaccount ? 'BrokerTradeApprovalTradeSideCard.mySubaccount' : 'BrokerTradeApprovalTradeSideCard.myAccount',
        )}
      />
      {needsLogIn && (
        <TopTag
          label={t('BrokerTradeApprovalTradeSideCard.requiresLogIn')}
          side="right"
          backgroundColor={theme.color.darkGray[10]}
        />
      )}
    </View>
  );
}

/**
 * Shared by both cards, so that a broker's description and an account's kind look alike.
 */
const Names = ({ title, text }: { title: string; text: string }) => (
  <VStack>
    <Typography variant="body3Bold">{title}</Typography>
    <Typography variant="body4" color={theme.color.lightGray[80]}>
      {text}
    </Typography>
  </VStack>
);

const styles = StyleSheet.create({
  card: {
    flex: 1,
    gap: 8,
    minWidth: 0,
    paddingHorizontal: 12,
    paddingTop: 24,
    paddingBottom: 12,
    borderRadius: 8,
    backgroundColor: theme.color.darkGray[60],
  },
  picture: { width: 40, height: 40 },
  logo: { flex: 1, height: 20 },
  // A long id gets a line of its own
  account: { flexWrap: 'wrap' },
});
