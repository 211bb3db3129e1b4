/*
 * Draws one tab of an expiry strip: a label between optional order and position markers, and below
 * it a price or the time left. The parent owns the selection, so a press only reports the expiry,
 * and the look changes when isSelected comes back. Two things render a tab without new props:
 * ticker updates, which only the selected tab asks for, and a timer that keeps the time left
 * current.
 */
import { memo, useReducer } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Pressable } from '../../design-system/press/Pressable';
import { useScrollIntoView } from '../../design-system/strip/useScrollIntoView';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useInterval } from '../../live/useInterval';
import { useTicker } from '../../live/useTicker';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter';
import { toExpiryCode } from '../../model/instruments/expiryCodes';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { dayjs } from '../../platform/dates/dayjs';
import { playImpactHaptic } from '../../platform/haptics/haptics';
import { OrderTag } from '../OrderTag';
import { PositionIndicator } from '../positions/PositionIndicator';
import { getFormattedExpiry } from './remainingTime';
import type { InstrumentFilterKind } from './useInstrumentFilter';

export interface ExpiryTabLook {
  /** The kind of the positions and orders that the tab indicates */
  kind?: InstrumentFilterKind;
  /** The currency or pair of the positions and orders that the tab indicates; without it, none are */
  currencyPair?: string;
  /**
   * Like the order marker, it also needs a currencyPair, and the "ALL" tab shows neither.
   */
  withPositionIndicator?: boolean;
  withOpenOrderIndicator?: boolean;
  displayOpenOrders?: boolean;
  displayTriggerOrders?: boolean;
  expiryTabContainerStyle?: StyleProp<ViewStyle>;
}

interface ExpiryTabItemProps extends ExpiryTabLook {
  expiry: ExpiryFilter;
  /** An instrument of that expiry. The selected tab shows its underlying price. */
  instrumentName?: string;
  /** The letter of the instrument's settlement period */
  settlementPeriod?: string;
  isSelected: boolean;
  /**
   * Keep this function the same between renders: memo compares props by identity, so a new one
   * renders each tab again.
   */
  onExpirySelect: (expiry: ExpiryFilter) => void;
  index: number;
  isLastItem: boolean;
}

const PRICE_INTERVAL_MS = 3000;
const MINUTE_MS = 60_000;

export const ExpiryTabItem = memo(function ExpiryTabItem({
  expiry,
  instrumentName,
  settlementPeriod,
  isSelected,
  onExpirySelect,
  index,
  isLastItem,
  kind,
  currencyPair,
  withPositionIndicator,
  withOpenOrderIndicator,
  displayOpenOrders,
  displayTriggerOrders,
  expiryTabContainerStyle,
}: ExpiryTabItemProps) {
  // The hook runs in each tab, as hooks must, but only the selected one passes a name. The others
  // ask for no price and go on showing their time left.
  const underlyingPrice = useTicker(isSelected ? instrumentName : undefined, {
    updateInterval: PRICE_INTERVAL_MS,
  })?.underlying_price;
  // The count itself is never read. Raising it once a minute renders the tab again, so that
  // showDetails measures the time left anew; otherwise memo could leave "4h" standing until a prop
  // or the price changes.
  const [, showTimeLeft] = useReducer((count: number) => count + 1, 0);
  useInterval(showTimeLeft, MINUTE_MS);
  const onLayout = useScrollIntoView(isSelected);
  // Judged by the instrument and not by the expiry, since a perpetual's entry in the strip also
  // has a number as its expiry.
  const isPerpetual = ZolvantTypes.isPerpetualInstrument(instrumentName);
  const color = isSelected ? theme.color.darkGray[200] : theme.color.lightGray[200];

  const showDetails = () => {
    // A price takes the place of the time left. Until one arrives, or if it is 0, the selected tab
    // falls through to the lines below.
    if (underlyingPrice) return <Numbergraphy value={underlyingPrice} unit="USD" variant="body5" color={color} />;
    // Only a dated instrument with a known period has a time left to show. The typeof check also
    // narrows expiry to the number that getFormattedExpiry takes.
    if (!settlementPeriod || isPerpetual || typeof expiry !== 'number') return null;
    return (
      <Typography variant="body5" color={color}>
        {`${getFormattedExpiry(expiry)} • ${settlementPeriod}`}
      </Typography>
    );
  };

  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      onLayout={onLayout}
      onPress={() => {
        // The selection is reported first, and the haptic's promise isn't awaited, so feedback
        // can't delay the change of tab.
        onExpirySelect(expiry);
        void playImpactHaptic();
      }}
      style={[
        styles.tab,
        isSelected && styles.selected,
        index > 0 && styles.next,
        isLastItem && styles.last,
        expiryTabContainerStyle,
      ]}
    >
      <HStack space={0.5} justifyContent="center">
        {withOpenOrderIndicator && currencyPair && expiry !== 'ALL' && (
          <OrderTag
            currencyPair={currencyPair}
            expiry={expiry}
            kind={kind}
            displayOpenOrders={displayOpenOrders}
            displayTriggerOrders={displayTriggerOrders}
          />
        )}
        <Typography variant="body4SemiBold" color={color} numberOfLines={1}>
          {isPerpetual ? t('ExpiryFilterItem.perpetual') : labelOf(expiry)}
        </Typography>
        {withPositionIndicator && currencyPair && expiry !== 'ALL' && (
          <PositionIndicator
            currencyPair={currencyPair}
            expiry={typeof expiry === 'number' ? toExpiryCode(expiry) : expiry}
            productType={kind === 'OPTION' ? 'option' : 'future'}
            showAllProductTypes={kind === 'ALL'}
          />
        )}
      </HStack>
      {showDetails()}
    </Pressable>
  );
});

/**
 * The two named filters return early, so that neither of them reaches the date formatting.
 */
function labelOf(expiry: ExpiryFilter): string {
  if (expiry === 'ALL') return t('ExpiryFilterItem.showAll');
  if (expiry === 'PERPETUAL') return t('ExpiryFilterItem.perpetuals');
  const isThisYear = dayjs(expiry).year() === dayjs().year();
  // The day is taken in UTC, so it doesn't shift with the device's time zone, and the month is in
  // English whatever the app's language.
  return dayjs
    .utc(expiry)
    .locale('en')
    .format(isThisYear ? 'D MMM' : 'D MMM YY');
}

const styles = StyleSheet.create({
  tab: { minHeight: 36, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  selected: { backgroundColor: theme.color.lightGray[0] },
  next: { marginLeft: 4 },
  last: { marginRight: 8 },
});
