/*
 * Lets the user pick a currency from a bottom sheet that opens from a compact field. The chosen
 * currency belongs to the parent: it comes in as `currency` and a new one leaves through
 * `onChange`, while the component itself holds just whether the sheet is open.
 * `useCurrencyFilters` supplies the options, and `CurrencySelectOption` draws each as a row under
 * an optional header.
 */
import { type ComponentProps, type ComponentRef, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { BottomSheetSelectList } from '../../design-system/select/BottomSheetSelectList';
import { CustomSelect } from '../../design-system/select/CustomSelect';
import { Typography } from '../../design-system/text/Typography';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { t } from '../../i18n/translate';
import { CurrencySelectHeader } from './CurrencySelectHeader';
import { CurrencySelectOption } from './CurrencySelectOption';
import { type CurrencyFilterKind, useCurrencyFilters } from './useCurrencyFilters';

export interface CurrencySelectProps {
  /** "ALL" or a currency */
  currency: string;
  kind: CurrencyFilterKind;
  /**
   * Called for a press on the current currency, too, since `choose` doesn't compare them.
   */
  onChange?: (currency: string) => void;
  /** Leaves out "ALL" */
  hideAll?: boolean;
  shouldSort?: boolean;
  /** Shows the user's balance and equity in each currency */
  showAdditionalInfo?: boolean;
  /** Called instead of opening the sheet */
  onPress?: () => void;
  /**
   * Applied after the field's own style, so it can override the minimum width of 90. A
   * `containerStyle` inside `customSelectProps` replaces both.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /** Override the defaults of the field */
  customSelectProps?: Partial<ComponentProps<typeof CustomSelect<string>>>;
}

/** A small field that shows a currency, and a sheet to choose another one. */
export function CurrencySelect({
  currency,
  kind,
  onChange,
  hideAll = false,
  shouldSort = true,
  showAdditionalInfo = true,
  onPress,
  containerStyle,
  customSelectProps,
}: CurrencySelectProps) {
  // With an `onPress` prop this stays false, because the default handler is the one place that
  // sets it to true.
  const [isOpen, setIsOpen] = useState(false);
  const currencies = useCurrencyFilters(kind, { hideAll, shouldSort });
  // The wrapper needs `collapsable={false}` to remain a native view that this ref can point to.
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.CURRENCY_SELECT, view });

  // Shared by the sheet's `onChange` and the rows' `onPress`, so both ways of choosing close the
  // sheet before the parent hears of it.
  const choose = (value: string) => {
    setIsOpen(false);
    onChange?.(value);
  };

  // `value === currency` is an exact comparison, so `currency` must be spelled like the options,
  // capitals included, for a row to appear selected. The same goes for "ALL" in `showCurrency`.
  return (
    <View ref={view} collapsable={false}>
      <CustomSelect
        size="xsmall"
        value={currency}
        valueRenderer={showCurrency}
        onPress={onPress ?? (() => setIsOpen(true))}
        containerStyle={[styles.field, containerStyle]}
        {...customSelectProps}
      />
      <BottomSheetSelectList
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        options={currencies.map((value) => ({ value, label: value }))}
        value={currency}
        onChange={choose}
        buttonText={t('CurrencySelect.cancel')}
        ListHeaderComponent={showAdditionalInfo ? <CurrencySelectHeader /> : undefined}
        renderItem={({ value }, _, isLast) => (
          <CurrencySelectOption
            currency={value}
            onPress={choose}
            isSelected={value === currency}
            isLastOption={isLast}
            kind={kind}
            showAdditionalInfo={showAdditionalInfo}
          />
        )}
      />
    </View>
  );
}

/**
 * For "BTC_USDC" the pattern cuts from the first underscore on, which leaves the icon name "btc",
 * while the text still shows the whole pair.
 */
const showCurrency = (currency: string) =>
  currency === 'ALL' ? (
    <Typography variant="body4" numberOfLines={1}>
      {t('CurrencySelect.allCoins')}
    </Typography>
  ) : (
    <HStack space={0.5}>
      {/* A pair has the logo of its base coin */}
      <Icon name={currency.toLowerCase().replace(/_.*/, '')} size={16} />
      <Typography variant="body4Bold" numberOfLines={1}>
        {currency}
      </Typography>
    </HStack>
  );

const styles = StyleSheet.create({ field: { minWidth: 90, paddingHorizontal: 6 } });
