/*
 * Lays out the product select, the call/put toggle and the buy/sell toggle of one leg. It holds no
 * state: values come in as props and changes go out through callbacks. Whether each control is
 * locked is worked out here from the strategy, its config and the currency.
 */
import { type ComponentProps, memo } from 'react';
import type { Direction } from '../../api-client/types/instruments';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { BuySellToggle } from './BuySellToggle';
import { ProductTypeSelect } from './ProductTypeSelect';

type OptionType = 'call' | 'put';

/**
 * `isProductTypeDisabled` is left out because this component derives it.
 */
type Props = Omit<ComponentProps<typeof ProductTypeSelect>, 'isProductTypeDisabled'> & {
  selectedStrategy: string;
  direction: Direction;
  optionType?: OptionType;
  isBuySellDisabled: boolean;
  /**
   * The leg's index comes along, so one callback can serve all legs and stay the same between
   * renders, which `memo` needs to skip any.
   */
  onOptionTypeChange: (type: OptionType, index: number) => void;
  onDirectionChange: (direction: Direction, index: number) => void;
};

/** Chooses the product, option type and side of a leg, as far as the strategy leaves a choice. */
export const BlockRFQLegCardFilters = memo(function BlockRFQLegCardFilters(props: Props) {
  const { direction, optionType, isBuySellDisabled, onOptionTypeChange, onDirectionChange, ...others } = props;
  const { selectedStrategy, ...product } = others;
  // These are only read here; they stay in `product` and still reach `ProductTypeSelect` through
  // the spread.
  const { currency, index, productType, strategyConfig } = product;
  // Lifts the strategy's locks on option type and side, but not the one on the product type.
  const isFree = selectedStrategy === 'Custom';
  // The locks have opposite defaults. For a strategy other than 'Custom' that has no config,
  // call/put is disabled because `putOrCall` must be set to allow it, while buy/sell stays enabled
  // unless `isBuySellDisabled` is set, which applies to 'Custom' as well. Stablecoin currencies
  // keep the product type open even if the config disables it.
  return (
    <VStack space={1}>
      <HorizontalDivider />
      <HStack justifyContent="space-between" space={1} style={{ flexWrap: 'wrap' }}>
        <ProductTypeSelect
          {...product}
          isProductTypeDisabled={!getCurrencySettings(currency).isStableCoin && !!strategyConfig?.productTypeDisabled}
        />
        <HStack space={1}>
          {productType === 'options' && (
            <PillToggle<OptionType>
              options={[
                { key: 'call', label: t('BlockRFQLegCardHeader.call') },
                { key: 'put', label: t('BlockRFQLegCardHeader.put') },
              ]}
              value={optionType}
              onChange={(type) => onOptionTypeChange(type, index)}
              disabled={!isFree && !strategyConfig?.putOrCall}
              height={28}
              fitToContent
              itemStyle={{ paddingHorizontal: 10 }}
              style={{ backgroundColor: theme.color.darkGray[40] }}
            />
          )}
          <BuySellToggle
            direction={direction}
            isDisabled={isBuySellDisabled || (!isFree && !!strategyConfig?.buySellDisabled)}
            onChange={(next) => onDirectionChange(next, index)}
          />
        </HStack>
      </HStack>
    </VStack>
  );
});
