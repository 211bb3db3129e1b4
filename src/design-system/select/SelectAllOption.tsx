/*
 * Renders the row for choosing all options at once; it holds no state, so the parent computes
 * `areAllSelected` and makes the change in `onPress`, which reaches the row through the spread
 * props.
 */
import { StyleSheet } from 'react-native';
import { t } from '../../i18n/translate';
import { BottomSheetSelectOption } from './BottomSheetSelectOption';

interface SelectAllOptionProps {
  areAllSelected: boolean;
  withCheckbox?: boolean;
  onPress: () => void;
}

export function SelectAllOption({ areAllSelected, ...props }: SelectAllOptionProps) {
  return (
    <BottomSheetSelectOption
      text={t('BottomSheetSelect.selectAll')}
      textStyle={styles.text}
      isSelected={areAllSelected}
      isOneOfSeveral
      {...props}
    />
  );
}

const styles = StyleSheet.create({ text: { fontWeight: '600' } });
