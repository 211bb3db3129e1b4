/*
 * Draws a margin table as a card, with the model's name and badges above a grid of text cells. The
 * cells arrive already formatted, so this code only lays them out. The header looks up the active
 * model in the store by itself, while any highlight of the whole card comes from the parent
 * through style.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { MarginModel } from '../../api-client/types/account';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { marginModelSelector } from '../../store/selectors/userSelectors';
import { MarginModelBadge } from '../../trading/MarginModelBadge';
import type { MarginTable } from './getMarginTable';
import { getFullMarginModelName } from './marginModels';

/**
 * Everything apart from the model and the style is the table itself, and is passed on as a rest
 * object.
 */
type PortfolioMarginTableCardProps = MarginTable & { marginModel: MarginModel; style?: StyleProp<ViewStyle> };

/** The account's margins under one model. */
export function PortfolioMarginTableCard({ marginModel, style, ...table }: PortfolioMarginTableCardProps) {
  return (
    <VStack space={1.5} style={[styles.card, style]} testID={`margins-${marginModel}`}>
      <PortfolioMarginTableCardHeader marginModel={marginModel} />
      <HorizontalDivider />
      <PortfolioMarginTable {...table} />
    </VStack>
  );
}

function PortfolioMarginTableCardHeader({ marginModel }: { marginModel: MarginModel }) {
  const isActive = useAppSelector(marginModelSelector) === marginModel;
  return (
    <HStack space={1}>
      <Typography variant="subtitle1" style={styles.shrinking}>
        {getFullMarginModelName(marginModel)}
      </Typography>
      <MarginModelBadge marginModel={marginModel} />
      {isActive && (
        <Badge
          label={t('PortfolioMarginTable.active')}
          labelProps={{ color: theme.color.primary[200] }}
          variant="transparent"
          style={styles.active}
        />
      )}
    </HStack>
  );
}

/**
 * The header is treated as row 0, so its cells line up with the figures below. Labels serve as row
 * keys and header cells as column keys, so both must be unique, and no row may have more cells
 * than the header. Column 0 holds the labels and stays left, while later columns are aligned
 * right.
 */
function PortfolioMarginTable({ headerData, rowsData }: MarginTable) {
  return (
    <VStack space={0.5}>
      {[headerData, ...rowsData].map(([label, ...cells], row) => (
        <HStack key={label} space={0.5}>
          {[label, ...cells].map((text, column) => (
            <Typography
              key={headerData[column]}
              variant="body4"
              color={row === 0 ? theme.color.lightGray[200] : undefined}
              style={[styles.cell, column > 0 && styles.figure]}
            >
              {text}
            </Typography>
          ))}
        </HStack>
      ))}
    </VStack>
  );
}

/**
 * Equal flex on every cell keeps the columns aligned across rows, since each row is a separate
 * stack. The automatic margin moves the active badge to the far right.
 */
const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, backgroundColor: theme.color.darkGray[100] },
  shrinking: { flexShrink: 1 },
  active: { marginLeft: 'auto', borderColor: theme.color.primary[200] },
  cell: { flex: 1 },
  figure: { textAlign: 'right' },
});
