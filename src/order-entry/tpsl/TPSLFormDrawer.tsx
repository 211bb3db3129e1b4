import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { useSheetBottomPadding } from '../../design-system/sheet/useSheetBottomPadding';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { TPSLForm, type TPSLFormProps } from './TPSLForm';

/** Dismissing the sheet keeps the entries. Only the form's own buttons for closing and cancelling reset them. */
export function TPSLFormDrawer({ isOpen, ...form }: TPSLFormProps & { isOpen: boolean }) {
  const paddingBottom = useSheetBottomPadding(40);
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={form.onDismiss}
      aria-label={t('TPSLFormHeader.title')}
      withContainer={false}
    >
      <BottomSheetScrollView
        showsVerticalScrollIndicator={false}
        // Otherwise, the first press after typing would only close a phone's keyboard
        keyboardShouldPersistTaps="handled"
        style={styles.sheet}
      >
        {/* The padding is in here, since the sheet measures only the content of the scroll view */}
        <View style={[styles.content, { paddingBottom }]}>
          <TPSLForm {...form} />
        </View>
      </BottomSheetScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: theme.color.darkGray[100] },
  content: { paddingHorizontal: 24, paddingTop: 24 },
});
