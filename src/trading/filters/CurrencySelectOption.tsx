/*
 * Draws one pressable row of a currency list: a title on the left and the user's figures on the
 * right. The caller can replace either side, through `TitleComponent` and `getRightComponent`;
 * otherwise `showTitle` and `showFigures` decide what appears. A press reports the row's currency
 * to the caller, which also owns the selection. The balance hook sits in `Figures`, a component of
 * its own, so that it runs just for rows that show figures.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import blurredNumber from '../../assets/blur-equity-wallet.png';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { globalStyles } from '../../design-system/theme/globalStyles';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { fullCoinNames } from '../../model/currencies/fullCoinNames';
import { lastColumn } from './CurrencySelectHeader';
import { CurrencyTag } from './CurrencyTag';
import type { CurrencyFilterKind } from './useCurrencyFilters';
import { useEquityDataFormatted } from './useEquityDataFormatted';

interface CurrencySelectOptionProps {
  /** "ALL", a currency or a pair */
  currency: string;
  /**
   * Receives the row's own `currency`, "ALL" included, so one handler can serve a whole list.
   */
  onPress: (currency: string) => void;
  /**
   * Leaving it undefined makes the row a plain button; true or false makes it a radio button,
   * checked or not.
   */
  isSelected?: boolean;
  /** Leaves out the divider below */
  isLastOption?: boolean;
  /**
   * Decides whether `currency` is split: with "COMBO_BOOK" it is taken as a pair.
   */
  kind?: CurrencyFilterKind;
  /** Shows the user's balance and equity in the currency */
  showAdditionalInfo?: boolean;
  /**
   * Puts blurred images in place of the figures. It has no effect on what `getRightComponent`
   * returns.
   */
  isSensitiveInfoHidden?: boolean;
  /** Shown instead of the figures */
  getRightComponent?: (currency: string) => ReactNode;
  /** Shown instead of the name */
  TitleComponent?: ReactNode;
  /**
   * The warning icon appears when this and `isWallet` are both set, and not beside a custom title
   * or "ALL".
   */
  isMissingDepositInfo?: boolean;
  isWallet?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export function CurrencySelectOption({
  currency,
  onPress,
  isSelected,
  isLastOption,
  kind,
  showAdditionalInfo = true,
  isSensitiveInfoHidden,
  getRightComponent,
  TitleComponent,
  isMissingDepositInfo,
  isWallet,
  containerStyle,
}: CurrencySelectOptionProps) {
  const color = isSelected ? theme.color.primary[200] : undefined;
  const isAll = currency === 'ALL';

  const showTitle = () => {
    if (isAll) {
      return (
        <HStack space={1}>
          <View style={styles.chip}>
            <Icon name="server" size={12} />
          </View>
          <Typography color={color}>{t('CurrencySelectOption.allCoins')}</Typography>
        </HStack>
      );
    }
    // A combo "BTC_USDC" takes its icon and full name from "BTC", while the line below still shows
    // the whole pair. Other kinds look up `currency` unsplit.
    const coin = kind === 'COMBO_BOOK' ? currency.split('_', 1)[0] : currency;
    return (
      <VStack space={0.25}>
        <HStack space={1}>
          <Icon name={coin?.toLowerCase() ?? ''} size={20} />
          <Typography variant="body1SemiBold" color={color} numberOfLines={1} style={styles.name}>
            {fullCoinNames[coin ?? '']}
          </Typography>
          {isMissingDepositInfo && isWallet && <Icon name="warning" size={16} color={theme.color.attention[200]} />}
        </HStack>
        <HStack space={0.5} style={styles.code}>
          <Typography variant="body4" color={theme.color.lightGray[200]}>
            {currency}
          </Typography>
          <CurrencyTag currency={currency} kind={kind} />
        </HStack>
      </VStack>
    );
  };

  // The order matters: "ALL" has no balance of its own, so it is ruled out before the choice
  // between images and figures. While the images are shown, `Figures` isn't mounted and its hook
  // doesn't run.
  const showFigures = () => {
    if (isAll || !showAdditionalInfo) return null;
    if (!isSensitiveInfoHidden) return <Figures currency={currency} color={color} />;
    return (
      <HStack space={2}>
        <Image source={blurredNumber} style={styles.blurred} />
        <Image source={blurredNumber} style={styles.blurred} />
      </HStack>
    );
  };

  // A `TitleComponent` of null falls back to the default title because of `??`.
  // `getRightComponent` is different: once given, its result is used even if it is null, and it is
  // called for "ALL" as well.
  return (
    <Pressable
      role={isSelected === undefined ? 'button' : 'radio'}
      aria-checked={isSelected}
      onPress={() => onPress(currency)}
      style={[styles.row, !isLastOption && styles.divided, containerStyle]}
    >
      <View style={globalStyles.flexShrink}>{TitleComponent ?? showTitle()}</View>
      {getRightComponent ? getRightComponent(currency) : showFigures()}
    </Pressable>
  );
}

const PRICE_INTERVAL_MS = 5000;

/**
 * A separate component because hooks can't be called conditionally, and `showFigures` returns
 * early for some rows.
 */
function Figures({ currency, color }: { currency: string; color: string | undefined }) {
  const { withdrawalBalance, equity, decimals } = useEquityDataFormatted(currency, PRICE_INTERVAL_MS);
  // Equity takes `lastColumn` from the header, so the title and the figures share a minimum width
  // of 100 and line up on the right.
  return (
    <HStack>
      <Numbergraphy value={withdrawalBalance} decimals={decimals} color={color} />
      <Numbergraphy value={equity} decimals={decimals} color={color} style={lastColumn} />
    </HStack>
  );
}

/**
 * `code` is indented by 28 so that the currency code starts to the right of the 20 px icon above
 * it. `flexShrink` on `name` lets a long coin name be cut off instead of pushing the warning icon
 * out.
 */
const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  divided: { borderBottomWidth: 1, borderBottomColor: theme.color.darkGray[40] },
  chip: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.color.darkGray[20],
  },
  name: { flexShrink: 1 },
  code: { marginLeft: 28 },
  blurred: { width: 64, height: 16 },
});
