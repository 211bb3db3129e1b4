import { StyleSheet } from 'react-native';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Pressable } from '../../../design-system/press/Pressable';
import { Typography } from '../../../design-system/text/Typography';
import { globalStyles } from '../../../design-system/theme/globalStyles';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE, FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE, HEADER_HEIGHT } from '../chainLayout';
import type { SortingOrder } from '../types';
import { ColumnDivider } from './ColumnDivider';
import { NewSortingArrows } from './NewSortingArrows';

interface AllOptionsHeaderProps {
  sortingOrder: SortingOrder;
  changeSortingOrder: () => void;
}

const subtle = theme.color.lightGray[100];

export function AllOptionsHeader({ sortingOrder, changeSortingOrder }: AllOptionsHeaderProps) {
  return (
    <HStack style={styles.row}>
      <SideTitle text={t('AllOptionsHeader.calls')} />
      <Pressable role="button" onPress={changeSortingOrder} style={styles.strike} testID="strike-order">
        <ColumnDivider />
        <HStack space={1}>
          <VStack>
            <Typography variant="helperText" color={subtle} style={globalStyles.textAlignRight}>
              {t('AllOptionsHeader.strike')}
            </Typography>
            <Typography variant="helperText" color={subtle} style={globalStyles.textAlignRight}>
              {t('AllOptionsHeader.dist')}
            </Typography>
          </VStack>
          <NewSortingArrows order={sortingOrder} />
        </HStack>
        <ColumnDivider />
      </Pressable>
      <SideTitle text={t('AllOptionsHeader.puts')} />
    </HStack>
  );
}

const SideTitle = ({ text }: { text: string }) => (
  <HStack space={0.5} justifyContent="center" style={styles.side}>
    <Typography variant="body3SemiBold">{`${text}:`}</Typography>
    <Typography variant="body4" color={subtle} style={styles.prices}>
      {`${t('AllOptionsHeader.bid')} / ${t('AllOptionsHeader.ask')}`}
    </Typography>
  </HStack>
);

const styles = StyleSheet.create({
  row: { height: HEADER_HEIGHT, backgroundColor: theme.color.darkGray[60] },
  side: { flex: FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE },
  prices: { marginTop: 1 },
  strike: {
    flex: FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
