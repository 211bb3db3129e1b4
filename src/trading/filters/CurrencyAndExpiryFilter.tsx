/*
 * Shows a currency field and a row of expiry tabs side by side, both controlled by the `filter`
 * that the parent passes in. Choices go back through `setInstrumentFilter`, and the row keeps no
 * copy of them. The tabs offer the expiries of the current kind, while a check against those of
 * all kinds resets a choice that no longer exists. Both views are also handed to the onboarding
 * hook.
 */
import { type ComponentRef, memo, useCallback, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { useExpiryFilters } from '../../live/useExpiryFilters';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter';
import { CurrencySelect, type CurrencySelectProps } from './CurrencySelect';
import { ExpiryTabs, type ExpiryTabsProps } from './ExpiryTabs';
import type { InstrumentFilter, SetInstrumentFilter } from './useInstrumentFilter';

interface CurrencyAndExpiryFilterProps {
  filter: InstrumentFilter;
  setInstrumentFilter: SetInstrumentFilter;
  /** No screen sets it. */
  hideAllCurrencies?: boolean;
  /** Override the defaults of the row */
  expiryTabsProps?: Partial<ExpiryTabsProps>;
  /** Override the defaults of the row */
  customSelectProps?: CurrencySelectProps['customSelectProps'];
}

/**
 * Kept outside the component so that `exclude` is the same array on every render.
 */
const WITHOUT_PERPETUALS: ExpiryFilter[] = ['PERPETUAL'];

/** The row below a list that filters it by currency and expiry. */
export const CurrencyAndExpiryFilter = memo(function CurrencyAndExpiryFilter({
  filter,
  setInstrumentFilter,
  hideAllCurrencies,
  expiryTabsProps,
  customSelectProps,
}: CurrencyAndExpiryFilterProps) {
  const { currency, expiry, kind } = filter;
  const times = useExpiryFilters(kind);
  const expiries = useMemo(() => times.map((time) => ({ expiry: time })), [times]);
  // An expiry that has passed would leave an empty list with no tab selected. One that another kind still has may stay
  const allTimes = useExpiryFilters('ALL');
  // Text choices such as "ALL" can't be gone. An empty list of times proves nothing, so the choice
  // is kept until there are times to compare with: a June time is gone once the list is just July.
  const isGone = typeof expiry === 'number' && allTimes.length > 0 && !allTimes.includes(expiry);
  // The parent's state is changed in an effect, not while rendering. Setting "ALL" makes `isGone`
  // false, so the effect doesn't repeat.
  useEffect(() => {
    if (isGone) setInstrumentFilter('expiry', 'ALL');
  }, [isGone, setInstrumentFilter]);
  const chooseExpiry = useCallback(
    (value: ExpiryFilter) => {
      // An empty value is ignored, so the filter keeps its last expiry.
      if (value) setInstrumentFilter('expiry', value);
    },
    [setInstrumentFilter],
  );

  // `collapsable={false}` on both views stops React Native from flattening them away, which would
  // leave these refs without a native view.
  const select = useRef<ComponentRef<typeof View>>(null);
  const tabs = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.CURRENCY_SELECT, view: select });
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.EXPIRY_TABS, view: tabs });

  // `minWidth: 0` on the row and the tabs lets them shrink below the width of their content. The
  // override props are spread last, so they can replace even the handlers set here.
  return (
    <HStack space={0.5} style={styles.row}>
      <View ref={select} collapsable={false}>
        <CurrencySelect
          currency={currency.toUpperCase()}
          kind={kind}
          hideAll={hideAllCurrencies}
          onChange={(value) => setInstrumentFilter('currency', value)}
          customSelectProps={{ withoutBackgroundColor: true, withoutBorders: true, ...customSelectProps }}
        />
      </View>
      <View ref={tabs} collapsable={false} style={styles.tabs}>
        <ExpiryTabs
          expiries={expiries}
          selectedExpiry={expiry}
          onExpiryPress={chooseExpiry}
          exclude={kind === 'OPTION' ? WITHOUT_PERPETUALS : undefined}
          currencyPair={currency}
          kind={kind}
          withPositionIndicator
          expiryTabContainerStyle={styles.tab}
          {...expiryTabsProps}
        />
      </View>
    </HStack>
  );
});

const styles = StyleSheet.create({
  row: { flex: 1, minWidth: 0 },
  tabs: { flex: 1, minWidth: 0 },
  tab: { borderRadius: 24 },
});
