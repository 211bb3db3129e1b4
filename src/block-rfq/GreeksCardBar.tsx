import { StyleSheet } from 'react-native';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { getGreekTexts } from './getGreekTexts';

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
export function GreeksCardBar({ isLinearOption, isDraft, markPrice, ...greeks }: Props) {
  const texts = getGreekTexts(greeks);
  return (
    <HStack space={0.5} justifyContent="space-between" style={[styles.bar, isDraft && styles.draft]}>
      {markPrice !== undefined && <Item label={t('greeksCardBar.markPrice')} value={markPrice} />}
      <Item {...texts.delta} />
      {!isLinearOption && greeks.netDelta !== undefined && <Item {...texts.netDelta} />}
      <Item {...texts.gamma} />
      <Item {...texts.vega} />
      <Item {...texts.theta} />
      {greeks.rho !== undefined && <Item {...texts.rho} />}
    </HStack>
  );
}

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
