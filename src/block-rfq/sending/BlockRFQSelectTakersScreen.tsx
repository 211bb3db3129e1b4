/*
 * Collects how the amount of an RFQ is split among takers and passes the split on to the maker
 * selection. A reducer holds the chosen allocations, and the rows dispatch their additions,
 * removals and amounts to it. Each render filters that list against the takers on offer and works
 * out the allocated sum afresh, so the sum shown cannot lag behind the rows. Continuing checks the
 * same filtered list and navigates only when no fault is found; otherwise a toast names the first
 * one.
 */
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { BottomMenu } from '../../design-system/header/BottomMenu';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../design-system/layout/Column';
import { HStack } from '../../design-system/layout/HStack';
import { Spacer } from '../../design-system/layout/Spacer';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { getTotalAmount } from '../../model/block-rfq/draftAmounts';
import {
  type BlockRfqTradeAllocation,
  getBlockRfqAllocationAmountStep,
  isBlockRfqClientAllocation,
  isBlockRfqTradeAllocation,
  isTheSameBlockRfqAllocation,
} from '../../model/block-rfq/tradeAllocations';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatAdd, toPlainText } from '../../model/numbers/decimalArithmetic';
import { Screens, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useToast } from '../../store/toasts/useToast';
import { useCloseOnAccountChange } from '../useCloseOnAccountChange';
import { BlockRFQTakerListItem } from './BlockRFQTakerListItem';
import { blockRfqTradeAllocationReducer } from './blockRfqTradeAllocationReducer';
import { useTakers } from './useTakers';
import { useUpdatePreviousScreen } from './useUpdatePreviousScreen';

/**
 * Returns the message for the first fault, or undefined when the split may go on. The order
 * decides what the user reads: an empty list is reported as such and not as too small a sum, and a
 * missing amount is reported before the sums are compared. With a total of 10, a sum of 12 exceeds
 * it, 8 falls short and only 10 passes.
 */
function findFault(allocations: readonly BlockRfqTradeAllocation[], sum: number, total: number): MessageId | undefined {
  if (allocations.length === 0) return 'BlockRFQSelectTakersScreen.missingAllocation';
  if (!isBlockRfqTradeAllocation(allocations)) return 'BlockRFQSelectTakersScreen.allocationAmountMissing';
  if (sum > total) return 'BlockRFQSelectTakersScreen.allocationAmountExceedsTotalAmount';
  return sum < total ? 'BlockRFQSelectTakersScreen.allocationAmountLessThanTotalAmount' : undefined;
}

/** Splits the amount of an RFQ among the user's accounts and a broker's clients. */
export function BlockRFQSelectTakersScreen() {
  const { params } = useAppRoute<'BlockRFQSelectTakersScreen'>();
  // The total is taken out of the params here, so the next screen, which gets rfq spread into its
  // own params, does not receive it.
  const { totalAmount: enteredTotal, ...rfq } = params;
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const { accounts, clients } = useTakers();
  // The split starts empty on each mount and lives only in this screen; the update of the previous
  // screen below does not include it.
  const [chosen, dispatch] = useReducer(blockRfqTradeAllocationReducer, []);
  // An account that is no longer offered has no row, so its share would be sent unseen
  const takers = [...accounts, ...[...clients.values()].flat()];
  // The filter leaves the reducer's list as it is, so a share that is hidden now counts again if
  // its taker returns. The rows, the sum, the check and the navigation must therefore all use
  // allocations and not chosen.
  const allocations = chosen.filter((one) => takers.some((taker) => isTheSameBlockRfqAllocation(one, taker)));
  useCloseOnAccountChange();
  const { selectedMakers, isDiscloseIdentity, draftId } = rfq;
  useUpdatePreviousScreen({ selectedMakers, isDiscloseIdentity, draftId });

  // Falls back to 0 when no total can be worked out; any positive share then exceeds it, and the
  // user cannot continue.
  const totalAmount = getTotalAmount(rfq.strategy, rfq.legs, enteredTotal) ?? 0;
  // findFault needs the sum to equal the total exactly. Plain addition turns 0.1 + 0.2 into
  // 0.30000000000000004, which would exceed a total of 0.3, hence floatAdd.
  const allocated = allocations.reduce((sum, { amount }) => floatAdd(sum, amount), 0);
  // Taken from the first leg alone. Without a leg, or with a name that cannot be split, the
  // amounts are shown without a unit.
  const currency = ZolvantTypes.splitInstrument(rfq.legs[0]?.instrument_name)?.orderCurrency ?? '';
  const step = getBlockRfqAllocationAmountStep({ validLegs: rfq.legs, totalAmount }) ?? 0;

  const proceed = () => {
    const fault = findFault(allocations, allocated, totalAmount);
    if (fault) showToast({ variant: 'error', bottomText: t(fault) });
    else navigation.navigate(Screens.BlockRFQSelectMakersScreen, { ...rfq, tradeAllocations: [...allocations] });
  };

  // Serves accounts and clients alike. The taker says who the row is for, while the matching
  // allocation, if there is one, says whether it is selected and with what amount. Client keys use
  // the link id with a prefix, so link 7 and user 7 become client-7 and 7. The total and the step
  // are worked out during render, so the actions that need them carry them to the reducer.
  const rowOf = (taker: BlockRfqTradeAllocation) => {
    const allocation = allocations.find((one) => isTheSameBlockRfqAllocation(one, taker));
    return (
      <BlockRFQTakerListItem
        key={isBlockRfqClientAllocation(taker) ? `client-${taker.client_info.client_link_id}` : taker.user_id}
        allocation={taker}
        isSelected={!!allocation}
        allocationAmount={allocation?.amount}
        currency={currency}
        onAddAllocation={(added) => dispatch({ type: 'addAllocation', allocation: added })}
        onRemoveAllocation={(identity) =>
          dispatch({
            type: 'removeAllocation',
            identity,
            isAllocationAmountInPercentage: false,
            totalAmount,
            totalAmountStep: step,
          })
        }
        onUpdateAllocationAmount={(identity, amount) =>
          dispatch({ type: 'updateAllocationAmount', identity, amount, totalAmount })
        }
      />
    );
  };

  // stickyHeaderIndices counts the direct children of the scroll view: 0 is the spacer and 1 the
  // row of titles, which stays visible while the takers scroll. Adding a child before that row
  // would make another one stick unless the index is changed too.
  return (
    <Screen
      startsBelowHeader
      footer={
        <BottomMenu bottomInset={0}>
          <HStack justifyContent="space-between" space={1} style={styles.menu}>
            <Typography variant="body3SemiBold" numberOfLines={1} style={styles.strategy}>
              {rfq.formattedStrategyName}
            </Typography>
            <Button small typographyVariant="body3SemiBold" onPress={proceed} testID="takers-continue">
              {t('BlockRFQTakersSelectBottomMenu.selectMakers')}
            </Button>
          </HStack>
        </BottomMenu>
      }
    >
      <KeyboardAwareScrollView extraScrollHeight={80} stickyHeaderIndices={[1]}>
        <Spacer size={1} />
        <View style={styles.titles}>
          <HStack justifyContent="space-between" space={1}>
            <Typography variant="body4" color={theme.color.lightGray[200]}>
              {t('BlockRFQSelectTakersScreen.accountName')}
            </Typography>
            <Typography variant="body4" color={theme.color.lightGray[200]}>
              {`${t('BlockRFQSelectTakersScreen.amount')}: `}
              <Typography
                variant="body4SemiBold"
                color={allocated > totalAmount ? theme.color.error[200] : undefined}
                testID="allocated"
              >
                {`${toPlainText(allocated)} / ${toPlainText(totalAmount)} ${currency}`}
              </Typography>
            </Typography>
          </HStack>
        </View>
        <Column>
          {accounts.length > 0 && <SectionTitle text={t('BlockRFQSelectTakersScreen.subaccounts')} />}
          {accounts.map(rowOf)}
          {clients.size > 0 && <SectionTitle text={t('BlockRFQSelectTakersScreen.clients')} />}
          {[...clients].map(([name, rows]) => (
            <View key={name}>
              <SectionTitle text={name} />
              {rows.map(rowOf)}
            </View>
          ))}
        </Column>
        <Spacer size={12} />
      </KeyboardAwareScrollView>
    </Screen>
  );
}

/**
 * Being a const below its user is no problem, since it is read only when the screen renders, after
 * the whole module has been evaluated.
 */
const SectionTitle = ({ text }: { text: string }) => (
  <Typography variant="body3SemiBold" color={theme.color.lightGray[200]} style={styles.section}>
    {text}
  </Typography>
);

/**
 * The titles need a background of their own, because the rows scroll beneath them once they stick.
 */
const styles = StyleSheet.create({
  menu: { paddingVertical: 12 },
  strategy: { flexShrink: 1, maxWidth: 140 },
  titles: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: theme.color.darkGray[200] },
  section: { paddingTop: 12 },
});
