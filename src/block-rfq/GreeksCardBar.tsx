import { StyleSheet } from 'react-native';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { formatNumber } from '../model/numbers/formatNumber';
import { getGreekDecimals } from '../model/options/getGreekDecimals';

/** null while it isn't known */
type Greek = number | null;

type Props = {
  delta: Greek;
  /** Its column is hidden without a value */
  netDelta?: Greek;
  gamma: Greek;
  vega: Greek;
  theta: Greek;
  /** Its column is hidden without a value */
  rho?: Greek;
  isLinearOption?: boolean;
  /** For cards with a dark background */
  isDraft?: boolean;
  markPrice?: string;
};

const { lightGray, darkGray } = theme.color;

/** The greeks of a structure, as the bottom edge of its card. */
export function GreeksCardBar({ delta, netDelta, gamma, vega, theta, rho, isLinearOption, isDraft, markPrice }: Props) {
  return (
    <HStack space={0.5} justifyContent="space-between" style={[styles.bar, isDraft && styles.draft]}>
      {markPrice !== undefined && <Item label={t('greeksCardBar.markPrice')} value={markPrice} />}
      <Column label="Delta Δ" value={delta} decimals={2} />
      {!isLinearOption && netDelta !== undefined && <Column label="Net Delta" value={netDelta} decimals={2} />}
      <Column label="Gamma ɣ" value={gamma} decimals={6} />
      <Column label="Vega ν" value={vega} />
      <Column label="Theta θ" value={theta} />
      {rho !== undefined && <Column label="Rho ρ" value={rho} />}
    </HStack>
  );
}

const Column = ({ label, value, decimals }: { label: string; value: Greek; decimals?: number }) => (
  <Item label={label} value={value === null ? '-' : formatNumber(value, decimals ?? getGreekDecimals(value))} />
);

const Item = ({ label, value }: { label: string; value: string }) => (
  <VStack alignItems="center">
    <Typography variant="body4" color={lightGray[200]}>
      {label}
    </Typography>
    <Typography variant="body3SemiBold">{value}</Typography>
  </VStack>
);

const styles = StyleSheet.create({
  bar: {
    // Large figures wrap to a second row
    flexWrap: 'wrap',
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: darkGray[40],
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  draft: { backgroundColor: darkGray[100] },
});
