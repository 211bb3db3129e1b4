/*
 * Shows the name of a strategy with its coin's icon on the left, and up to two badges on the right
 * for a waived hedge fee and a basis trade. It only formats its props and keeps no state.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

type Props = {
  /**
   * Shown as it is and also compared with an English name below, so it must not be translated
   * before it gets here.
   */
  strategy: string;
  /**
   * Its lower-case form is the icon's name: 'BTC' asks for the icon 'btc'.
   */
  currency: string;
  isBasisTrade?: boolean;
  /** Such as "50%" */
  feeDiscount?: string;
  style?: StyleProp<ViewStyle>;
};

export function BlockRFQStrategySectionHeader({ strategy, currency, isBasisTrade, feeDiscount, style }: Props) {
  // Both conditions must hold. A cross currency spread has no icon whatever its currency, and USD
  // has none with any strategy.
  const hasIcon = strategy !== 'Cross Currency Spread' && currency !== 'USD';
  return (
    <HStack justifyContent="space-between" alignItems="flex-end" space={1} style={style}>
      <VStack space={0.5} style={styles.name}>
        <Typography variant="body4" color={theme.color.lightGray[200]}>
          {t('BlockRFQStrategySectionHeader.strategy')}
        </Typography>
        <HStack space={1}>
          {hasIcon && <Icon name={currency.toLowerCase()} size={16} />}
          <Typography variant="body1SemiBold" style={styles.name}>
            {strategy}
          </Typography>
        </HStack>
      </VStack>
      <VStack space={0.5} alignItems="flex-end">
        {feeDiscount && (
          <Badge
            variant="transparent"
            label={`~${feeDiscount} ${t('BlockRFQStrategySectionHeader.hedgeFeeWaived')}`}
            style={styles.waived}
          />
        )}
        {isBasisTrade && (
          <Badge
            variant="transparent"
            label={t('BlockRFQStrategySectionHeader.basisTrade')}
            style={styles.basisTrade}
          />
        )}
      </VStack>
    </HStack>
  );
}

/**
 * `name` is on both the column and the text inside it. Both have to be able to shrink, or a long
 * strategy name would push the badges off the row instead of wrapping.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  waived: { borderColor: theme.color.success[200] },
  basisTrade: { borderColor: theme.color.primary[200] },
});
