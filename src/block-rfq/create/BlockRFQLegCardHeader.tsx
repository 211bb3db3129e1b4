/*
 * Renders the header line of a leg card: icon, direction and name on the left, the ready-made
 * ratio text on the right. The name is put together from the choices made so far, with dots for
 * the gaps, or replaced by a grey prompt that depends on the product type.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BlockRfqBuilderLeg } from '../../model/block-rfq/builderRecords';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { formatStrike } from '../../model/instruments/strikes';
import { DirectionBar } from '../../trading/block-legs/BlockTradeLegRow';

type Props = {
  leg: BlockRfqBuilderLeg;
  /** Shows the choices made so far, instead of a prompt to choose */
  isNamed: boolean;
  ratio: string;
};

const MISSING = '...';

/**
 * An option on BTC with neither expiry nor strike becomes "BTC-...-...-C" before formatting. Spot
 * pairs and futures return early and skip formatInstrumentName.
 */
function nameOf({ productType, baseCurrency, currency, expiry, strike, optionType }: BlockRfqBuilderLeg): string {
  if (productType === 'spot') return `${baseCurrency || MISSING}/${currency}`;
  const family = baseCurrency ? `${baseCurrency}_${currency}` : currency;
  const future = `${family}-${expiry ?? MISSING}`;
  if (productType === 'futures') return future;
  // A strike of 0 counts as missing, and an option type other than put, even an undefined one,
  // reads as a call.
  const option = `${future}-${strike ? formatStrike(strike) : MISSING}-${optionType === 'put' ? 'P' : 'C'}`;
  return formatInstrumentName(option);
}

/**
 * Looked up by the leg's product type, so a new type needs an entry here.
 */
const PROMPTS = {
  spot: 'BlockRFQLegCardHeader.selectCoinPair',
  options: 'BlockRFQLegCardHeader.selectExpiryStrike',
  futures: 'BlockRFQLegCardHeader.selectExpiry',
} as const;

export const BlockRFQLegCardHeader = ({ leg, isNamed, ratio }: Props) => (
  <HStack space={1} justifyContent="space-between">
    <HStack space={1} style={styles.name}>
      <Icon name={(leg.baseCurrency || leg.currency).toLowerCase()} size={16} />
      <DirectionBar direction={leg.direction} />
      <Typography
        variant={isNamed ? 'body3SemiBold' : 'body3'}
        color={isNamed ? undefined : theme.color.lightGray[200]}
        style={styles.name}
      >
        {isNamed ? nameOf(leg) : t(PROMPTS[leg.productType])}
      </Typography>
    </HStack>
    <Typography variant="body3SemiBold">{ratio}</Typography>
  </HStack>
);

const styles = StyleSheet.create({ name: { flexShrink: 1 } });
