/*
 * Draws the title row for the view with calls on the left, strikes in the middle and puts on the
 * right. It must be read together with AllOptionsListItem: both take their column widths from the
 * same flex constants.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../../design-system/layout/HStack';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE, FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE, HEADER_HEIGHT } from '../chainLayout';
import { type StrikeOrder, StrikeTitle } from './StrikeTitle';

/**
 * The props are the strike order itself, handed on whole to the strike title, which is the only
 * sortable column here.
 */
export function AllOptionsHeader(order: StrikeOrder) {
  return (
    <HStack style={styles.row}>
      <SideTitle text={t('AllOptionsHeader.calls')} />
      <StrikeTitle
        {...order}
        texts={[t('AllOptionsHeader.strike'), t('AllOptionsHeader.dist')]}
        dividers={['left', 'right']}
        style={styles.strike}
      />
      <SideTitle text={t('AllOptionsHeader.puts')} />
    </HStack>
  );
}

/**
 * Bid comes before ask for calls and puts alike; the two sides aren't mirrored.
 */
const SideTitle = ({ text }: { text: string }) => (
  <HStack space={0.5} justifyContent="center" style={styles.side}>
    <Typography variant="body3SemiBold">{`${text}:`}</Typography>
    <Typography variant="body4" color={theme.color.lightGray[100]} style={styles.prices}>
      {`${t('AllOptionsHeader.bid')} / ${t('AllOptionsHeader.ask')}`}
    </Typography>
  </HStack>
);

/**
 * The flex values line up with the rows only as long as both use the shared constants. Changing a
 * number here alone would shift titles against their columns.
 */
const styles = StyleSheet.create({
  row: { height: HEADER_HEIGHT, backgroundColor: theme.color.darkGray[60] },
  side: { flex: FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE },
  prices: { marginTop: 1 },
  strike: { flex: FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE },
});
