/*
 * Draws the titles above the five columns of a combo's price table.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

/**
 * The alignments mirror those of the row's figures, with bid and ask both facing the mark price in
 * the middle. A change here needs the same change in the row.
 */
export const ComboDetailsTableHeader = () => (
  <HStack space={0.5} style={styles.row}>
    <Title align="left" texts={[t('comboDetails.amount')]} />
    <Title align="right" texts={[t('comboDetails.bid'), t('comboDetails.implied')]} />
    <Title align="center" texts={[t('comboDetails.mark')]} />
    <Title align="left" texts={[t('comboDetails.ask'), t('comboDetails.implied')]} />
    <Title align="right" texts={[t('comboDetails.amount')]} />
  </HStack>
);

/**
 * Stacks its texts, as the row puts an implied price under a price. The texts serve as keys, so
 * they must differ within one title.
 */
const Title = ({ align, texts }: { align: 'left' | 'center' | 'right'; texts: string[] }) => (
  <VStack style={styles.column}>
    {texts.map((text) => (
      <Typography key={text} variant="helperText" color={theme.color.lightGray[80]} style={{ textAlign: align }}>
        {text}
      </Typography>
    ))}
  </VStack>
);

/**
 * Padding and equal column widths match the row's, which keeps titles above their figures.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 8, paddingVertical: 4, backgroundColor: theme.color.darkGray[40] },
  column: { flex: 1 },
});
