import { useMemo, useState } from 'react';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheetSelectList } from '../../design-system/select/BottomSheetSelectList';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import type { BlockRfqProductType } from '../../model/block-rfq/builderRecords';
import type { BlockRfqStrategyConfig } from '../../model/block-rfq/strategyConfigs';
import { getProductTypeLabel } from '../../model/block-rfq/strategyLabels';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { useAppSelector } from '../../store/hooks';
import { blockRfqProductOptionsSelector } from '../../store/selectors/blockRfqInstrumentSelectors';

/** The products that a leg can trade, given its currency and strategy. Its current product is always included. */
export function useProductTypeOptions({
  currency,
  productType: current,
  strategyConfig,
}: {
  currency: string;
  productType: BlockRfqProductType;
  strategyConfig?: BlockRfqStrategyConfig;
}) {
  const products = useAppSelector(
    (state) => blockRfqProductOptionsSelector(state, strategyConfig?.productType ?? 'all', currency)[currency],
  );
  return useMemo(() => {
    const isStableCoin = getCurrencySettings(currency).isStableCoin;
    const offered = products?.filter(
      ({ productType }) => strategyConfig || isStableCoin || productType !== 'futures' || productType === current,
    );
    return (offered ?? []).map(({ productType, baseCurrency }) => ({
      label: getProductTypeLabel(currency, productType, baseCurrency),
      iconName: (baseCurrency ?? currency).toLowerCase(),
      value: baseCurrency ? `${productType}:${baseCurrency}` : productType,
    }));
  }, [products, currency, current, strategyConfig]);
}

type Props = {
  currency: string;
  baseCurrency?: string;
  index: number;
  productType: BlockRfqProductType;
  strategyConfig?: BlockRfqStrategyConfig;
  isProductTypeDisabled?: boolean;
  /** Base currencies that are listed for the leg's currency */
  optionsBaseCurrencies: readonly string[];
  futuresBaseCurrencies: readonly string[];
  onProductTypeAndBaseCurrencyChange: (index: number, type: BlockRfqProductType, baseCurrency?: string) => void;
};

/** The product that replaces a leg's own, if the currency doesn't offer that; undefined if it does. */
function findOfferedProduct(props: Props): [BlockRfqProductType, string?] | undefined {
  const { currency, baseCurrency, productType } = props;
  if (!getCurrencySettings(currency).isStableCoin || !baseCurrency || productType === 'spot') return undefined;
  const lists = { futures: props.futuresBaseCurrencies, options: props.optionsBaseCurrencies };
  const own = lists[productType];
  if (own.includes(baseCurrency)) return undefined;
  if (own.length > 0) return [productType, own[0]];
  const otherType = productType === 'futures' ? 'options' : 'futures';
  const other = lists[otherType];
  if (other.length === 0) return undefined;
  return [otherType, other.includes(baseCurrency) ? baseCurrency : other[0]];
}

export function ProductTypeSelect(props: Props) {
  const { currency, baseCurrency, index, productType, strategyConfig, isProductTypeDisabled } = props;
  const { onProductTypeAndBaseCurrencyChange: change } = props;
  const [isOpen, setIsOpen] = useState(false);
  const options = useProductTypeOptions({ currency, productType, strategyConfig });
  const hasBase = productType !== 'spot' && getCurrencySettings(currency).isStableCoin;
  const value = hasBase ? `${productType}:${baseCurrency || 'BTC'}` : productType;
  const label = (options.find((option) => option.value === value) ?? options[0])?.label;

  const [offeredType, offeredBase] = findOfferedProduct(props) ?? [];
  useIsomorphicEffect(() => {
    if (offeredType) change(index, offeredType, offeredBase);
  }, [change, index, offeredType, offeredBase]);

  return (
    <>
      <Pressable
        role="button"
        biggerHitbox
        disabled={isProductTypeDisabled}
        onPress={() => setIsOpen(true)}
        testID={`leg-${index}.product`}
      >
        <HStack space={0.5}>
          <Typography variant="body3Bold">{label}</Typography>
          {!isProductTypeDisabled && <Icon name="caretDown" size={16} />}
        </HStack>
      </Pressable>
      <BottomSheetSelectList
        title={t('ProductTypeSelect.selectProductType')}
        options={options}
        value={value}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onChange={(choice) => {
          const [type, base] = choice.split(':');
          change(index, type as BlockRfqProductType, base);
        }}
      />
    </>
  );
}
