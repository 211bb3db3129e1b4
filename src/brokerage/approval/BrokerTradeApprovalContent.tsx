/*
 * Builds the body of the approval sheet for one broker trade: two cards that face each other, the
 * legs, a countdown, and the decision buttons below them. The trade's broker_code is looked up
 * among the linked brokers, and without a match only the title shows, with no buttons. Whether the
 * account is logged in, and whether it is a subaccount, is worked out here once and handed to both
 * the account's card and the buttons, so that the two agree.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { ContentAboveButtons } from '../../design-system/sheet/ContentAboveButtons';
import { TimeCounter } from '../../design-system/status/TimeCounter';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useLinkedBrokers } from '../../session/useLinkedBrokers';
import { useSubaccounts } from '../../session/useSubaccounts';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { BLOCK_TRADE_VALIDITY_TIME } from '../../store/user/blockTrades';
import type { BrokerTrade } from '../BrokerTrade';
import { ApprovalButtons, type ApprovalButtonsProps } from './ApprovalButtons';
import { BrokerTradeApprovalTradeSideCard } from './BrokerTradeApprovalTradeSideCard';
import { BrokerTradeLegsSection } from './BrokerTradeLegsSection';

/**
 * The two omitted props are derived here from the trade and the session. Whatever else the buttons
 * take passes through from the caller.
 */
type Props = Omit<ApprovalButtonsProps, 'needsLogIn' | 'isSubaccount'> & {
  trade: BrokerTrade;
  onDismiss: () => void;
};

/** The details of a broker's trade, and the buttons to decide on it. Empty until the broker has loaded. */
export function BrokerTradeApprovalContent({ trade, onDismiss, ...buttons }: Props) {
  const { linkedBrokers } = useLinkedBrokers();
  const { subaccounts } = useSubaccounts();
  // The timestamp starts the countdown: it ends at timestamp + BLOCK_TRADE_VALIDITY_TIME, and
  // onDismiss is what runs on expiry.
  const { broker_code, user_id, username, timestamp } = trade;
  // A trade can be for another account of the user than the one logged in.
  const isLoggedIn = useAppSelector(userIdSelector) === user_id;
  // An account that isn't in the list gives undefined here, and so counts as a main account.
  const isSubaccount = subaccounts.find(({ id }) => id === user_id)?.type === 'subaccount';

  // Undefined while the brokers are loading, and also if none has this code.
  const broker = linkedBrokers.find((one) => one.broker_code === broker_code);
  // Comparing with true makes a missing broker or flag count as not shared, in which case a login
  // is asked for.
  const isConfirmationShared = broker?.confirmations_shared === true;
  return (
    <ContentAboveButtons
      buttons={
        broker && (
          <ApprovalButtons
            {...buttons}
            trade={trade}
            isSubaccount={isSubaccount}
            needsLogIn={!isLoggedIn && !isConfirmationShared}
          />
        )
      }
    >
      <VStack space={2}>
        <Typography variant="h5">{t('BrokerTradeApprovalDrawer.title')}</Typography>
        {broker && (
          <VStack space={2} testID="broker-trade-approval">
            <VStack>
              <Typography variant="body3">{t('BrokerTradeApprovalContent.brokerIsRequesting')}</Typography>
              <Typography variant="body3">{t('BrokerTradeApprovalContent.reviewDetails')}</Typography>
            </VStack>
            <HStack space={1} alignItems="stretch">
              <BrokerTradeApprovalTradeSideCard broker={broker} />
              <Icon name="arrowsCircling" size={20} style={styles.arrows} />
              <BrokerTradeApprovalTradeSideCard
                userId={user_id}
                {...{ username, isSubaccount, isLoggedIn, isConfirmationShared }}
              />
            </HStack>
            <BrokerTradeLegsSection trade={trade} />
            <VStack alignItems="center">
              <Typography variant="body4" color={theme.color.lightGray[200]}>
                Time till expiry
              </Typography>
              <TimeCounter expirationTimestamp={timestamp + BLOCK_TRADE_VALIDITY_TIME} onExpired={onDismiss} />
            </VStack>
          </VStack>
        )}
      </VStack>
    </ContentAboveButtons>
  );
}

const styles = StyleSheet.create({
  arrows: { alignSelf: 'center' },
});
