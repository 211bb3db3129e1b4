/*
 * Shows the chosen strategy as the header of a collapsible box and offers the others in two steps:
 * a grid of buttons for the first names, and a drawer behind the button named Other for the rest.
 * Both end in the same onStrategyChange. The parent owns the strategy and whether the box is open,
 * while the drawer's state is kept here. The grid is laid out once, when the module loads; which
 * names are disabled depends on the currency and is worked out on each render.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToggleButton } from '../../design-system/buttons/ToggleButton';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BlockRfqProductType } from '../../model/block-rfq/builderRecords';
import { getBlockRfqStrategyConfig } from '../../model/block-rfq/strategyConfigs';
import { formatStrategyName } from '../../model/block-rfq/strategyLabels';
import { blockRfqStrategyNames, blockRfqStrategySelectNames } from '../../model/block-rfq/strategyNames';
import { useBlockRfqHedgeLegValues } from '../builder/useBlockRfqHedgeLegValues';
import { Collapsible } from '../summaries/Collapsible';
import { StrategySelectDrawer } from '../summaries/StrategySelectDrawer';

type Props = {
  strategy: string;
  onStrategyChange: (strategy: string) => void;
  /** Of the first leg, as is the product type */
  optionType?: 'call' | 'put';
  productType?: BlockRfqProductType;
  /** Of the RFQ */
  currency: string;
  isBasisTrade: boolean;
  isOpen: boolean;
  onCollapsiblePress: (isOpen: boolean) => void;
};

const ROWS = 3;
/**
 * 12 is 4 columns of 3 rows. These numbers must change together, or names fall off the grid.
 */
const quickNames: readonly string[] = blockRfqStrategySelectNames.slice(0, 12);
const otherNames: readonly string[] = blockRfqStrategySelectNames.slice(12);
/**
 * Fills the grid column by column: names 0 to 2 go into the first, 3 to 5 into the second. flex is
 * the length of the longest name, so names of 4, 10 and 7 letters give 10, and longer text gets a
 * wider column. Math.max of nothing is -Infinity, so the last column needs at least one name,
 * which takes 10 quick names.
 */
const columns = [0, 1, 2, 3].map((column) => {
  const names = quickNames.slice(column * ROWS, (column + 1) * ROWS);
  return { names, flex: Math.max(...names.map(({ length }) => length)) };
});

function getDisabledStrategies(currency: string): string[] {
  // For BTC the result is empty. USDC disables the two spreads of futures, and USDT these as well
  // as the option strategies.
  return blockRfqStrategyNames.filter((name) => {
    const isOfFutures = name === 'Future Spread' || name === 'Cross Currency Spread';
    if (isOfFutures) return currency === 'USDC' || currency === 'USDT';
    // The option type is passed just to look up the product type. A name without a config stays
    // enabled.
    return currency === 'USDT' && getBlockRfqStrategyConfig(name, 'Call')?.productType === 'options';
  });
}

/** Shows the strategy, and expands to choose another. */
export const StrategyCollapsibleSelect = memo(function StrategyCollapsibleSelect(props: Props) {
  const { strategy, onStrategyChange, optionType, productType, currency, isBasisTrade, isOpen } = props;
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  const disabled = getDisabledStrategies(currency);
  // A strategy from the drawer has no button of its own, so Other stands in: it shows that name
  // and counts as active.
  const isOther = otherNames.includes(strategy);

  // In the drawer, Cross Currency Spread is disabled whatever the currency.
  return (
    <View style={styles.box}>
      <Collapsible
        isOpen={isOpen}
        onPress={props.onCollapsiblePress}
        isShowDivider={false}
        testID="strategy"
        headerComponent={
          <HStack space={1} style={styles.header}>
            <Typography variant="h6">{formatStrategyName(strategy, productType, optionType)}</Typography>
            <FeeDiscount />
            {isBasisTrade && (
              <Badge
                variant="transparent"
                label={t('StrategyCollapsibleSelect.basisTrade')}
                style={{ borderColor: theme.color.primary[200] }}
              />
            )}
          </HStack>
        }
      >
        <HStack space={0.5} alignItems="flex-start" style={styles.grid}>
          {columns.map(({ names, flex }) => (
            <VStack key={names[0]} space={1} style={{ flex }}>
              {names.map((name) => (
                <ToggleButton
                  key={name}
                  variant="blockRfq"
                  label={name === 'Other' && isOther ? strategy : name}
                  isActive={name === strategy || (name === 'Other' && isOther)}
                  isDisabled={disabled.includes(name)}
                  iconRight={name === 'Other' ? 'chevronDown' : undefined}
                  onPress={() => (name === 'Other' ? setIsDrawerOpen(true) : onStrategyChange(name))}
                  style={styles.strategy}
                  testID={`strategy.${name}`}
                />
              ))}
            </VStack>
          ))}
        </HStack>
      </Collapsible>
      <StrategySelectDrawer
        isOpen={isDrawerOpen}
        onClose={() => setIsDrawerOpen(false)}
        onChange={onStrategyChange}
        options={otherNames}
        disabledStrategies={[...disabled, 'Cross Currency Spread']}
      />
    </View>
  );
});

/** How much of the fee the hedge waives. A component of its own, since it re-renders with every tick. */
function FeeDiscount() {
  const { feeDiscount } = useBlockRfqHedgeLegValues();
  if (!feeDiscount) return null;
  return (
    <Badge
      variant="transparent"
      label={`~${feeDiscount} ${t('StrategyCollapsibleSelect.hedgeFeeWaived')}`}
      style={{ borderColor: theme.color.success[200] }}
    />
  );
}

/**
 * The header wraps, so the badges move to a next line when the name leaves them no room.
 */
const styles = StyleSheet.create({
  box: { padding: 12, borderRadius: 12, backgroundColor: theme.color.darkGray[80] },
  header: { flexWrap: 'wrap' },
  grid: { paddingTop: 12 },
  strategy: { paddingHorizontal: 4 },
});
