/*
 * Shows who the taker is, or that the taker is anonymous, in a header that opens to a table of
 * allocations. The open state lives here and is passed down to `Collapsible`, combined with
 * whether there are any shares. Each share is drawn by `Share`, which looks up names in the store,
 * as the allocation record may carry no more than ids.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqAllocationRecord } from '../../api-client/types/blockRfq';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { toPlainText } from '../../model/numbers/decimalArithmetic';
import { useAppSelector } from '../../store/hooks';
import { blockRfqCurrentUserInfoSelector } from '../../store/selectors/blockRfqSelectors';
import {
  accountTypeSelector,
  connectedBrokerClientsSelector,
  subaccountsSelector,
  userIdSelector,
} from '../../store/selectors/userSelectors';
import { Collapsible } from './Collapsible';

type Props = {
  /**
   * False hides the name, even if `takerName` is given, and leaves out the badge.
   */
  isDisclosed: boolean;
  /**
   * Without allocations the header stays, but it has no chevron and doesn't open.
   */
  tradeAllocations?: readonly BlockRfqAllocationRecord[];
  /** Defaults to the user's own identity */
  takerName?: string;
  /**
   * Also controls the padding and the rounded corners, since all three are in one style.
   */
  withBackgroundColor?: boolean;
};

const grey = theme.color.lightGray[200];

/** The identity of the taker, and how the amount is allocated. */
export function BlockRFQTakerCollapsible({
  isDisclosed,
  tradeAllocations = [],
  takerName,
  withBackgroundColor = true,
}: Props) {
  // Holds the last state that was asked for. A press without shares sets it to true with no
  // visible effect, and the body then opens if shares arrive later.
  const [isOpen, setIsOpen] = useState(false);
  const { identity } = useAppSelector(blockRfqCurrentUserInfoSelector);
  // Combined with `isOpen` this gives false, not undefined. That matters, because `Collapsible`
  // would go over to its own state if it got undefined.
  const hasShares = tradeAllocations.length > 0;
  return (
    <VStack space={0.5}>
      <Typography variant="body4" color={grey}>
        {t('BlockRFQTakerCollapsible.taker')}
      </Typography>
      <View style={withBackgroundColor && styles.box}>
        <Collapsible
          isOpen={isOpen && hasShares}
          onPress={setIsOpen}
          isShowChevron={hasShares}
          isShowDivider={false}
          testID="rfq-taker"
          headerComponent={
            <HStack space={1}>
              <Typography variant="h6" style={styles.name}>
                {isDisclosed ? takerName || identity : t('BlockRFQTakerCollapsible.anonymous')}
              </Typography>
              {isDisclosed && <Badge label={t('BlockRFQTakerCollapsible.disclosed')} />}
            </HStack>
          }
        >
          <VStack space={1} style={styles.shares}>
            <HorizontalDivider />
            <HStack>
              <Typography variant="body4" color={grey} style={styles.account}>
                {t('BlockRFQTakerCollapsible.accountName')}
              </Typography>
              <Typography variant="body4" color={grey} style={styles.id}>
                {t('BlockRFQTakerCollapsible.userId')}
              </Typography>
              <Typography variant="body4" color={grey} style={styles.amount}>
                {t('BlockRFQTakerCollapsible.amount')}
              </Typography>
            </HStack>
            {tradeAllocations.map((share) => (
              <Share key={share.client_info?.client_link_id ?? `own-${share.user_id}`} {...share} />
            ))}
          </VStack>
        </Collapsible>
      </View>
    </VStack>
  );
}

/**
 * Draws one allocation, which belongs either to a broker's client, if it has `client_info`, or to
 * one of the user's own accounts. The two kinds take their name, label and id from different
 * places. Whatever the store doesn't know stays blank.
 */
function Share({ user_id, client_info, amount }: BlockRfqAllocationRecord) {
  const subaccounts = useAppSelector(subaccountsSelector);
  const clients = useAppSelector(connectedBrokerClientsSelector);
  // Both parts are needed: the id must be that of the current user, and that user must be a main
  // account. Own shares that fail either test are labelled as a subaccount. The selector returns a
  // boolean, so other changes of the state don't render the row again.
  const isOwnMain = useAppSelector(
    (state) => accountTypeSelector(state) === 'main' && userIdSelector(state) === user_id,
  );

  // Finds the client first and then the link within it, since links are stored per client. For an
  // own share there is no `client_info`, and the label made from these is not used.
  const client = clients.find(({ client_id }) => client_id === client_info?.client_id);
  const link = client?.links.find(({ client_link_id }) => client_link_id === client_info?.client_link_id);
  // Needs the link as well as the client. A known client whose link is no longer listed gets an
  // empty label rather than a partly matching one.
  const clientLabel = client && link ? `${client.client_name}  |  ${client.company_name}` : '';
  const ownLabel = t(isOwnMain ? 'BlockRFQTakerCollapsible.mainAccount' : 'BlockRFQTakerCollapsible.subaccount');
  // The record's own values win: the name in `client_info` comes before the subaccount's username,
  // and `user_id` before that of the link.
  return (
    <HStack>
      <VStack style={styles.account}>
        <Typography variant="body4SemiBold">
          {client_info?.name ?? subaccounts.find(({ id }) => id === user_id)?.username}
        </Typography>
        <Typography variant="body4" color={grey}>
          {client_info ? clientLabel : ownLabel}
        </Typography>
      </VStack>
      <Typography variant="body4SemiBold" style={styles.id}>
        {user_id ?? link?.user_id}
      </Typography>
      <Typography variant="body4SemiBold" style={styles.amount}>
        {toPlainText(amount)}
      </Typography>
    </HStack>
  );
}

/**
 * `account`, `id` and `amount` are used by the heading here and by the rows in `Share`, which
 * keeps the columns aligned. They split the width as 1 to 0.3 to 0.4.
 */
const styles = StyleSheet.create({
  box: { padding: 12, borderRadius: 12, backgroundColor: theme.color.darkGray[80] },
  name: { flexShrink: 1 },
  shares: { paddingTop: 8 },
  account: { flex: 1 },
  id: { flex: 0.3, textAlign: 'right' },
  amount: { flex: 0.4, textAlign: 'right' },
});
