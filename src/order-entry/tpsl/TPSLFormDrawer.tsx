import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { TPSLForm, type TPSLFormProps } from './TPSLForm';

/** Closing keeps what was entered, unless by one of the form's own ways to cancel it. */
export const TPSLFormDrawer = ({ isOpen, ...form }: TPSLFormProps & { isOpen: boolean }) => (
  <BottomSheet isOpen={isOpen} onDismiss={form.onDismiss} aria-label={t('TPSLFormHeader.title')} withContainer={false}>
    <BottomSheetScrollView
      showsVerticalScrollIndicator={false}
      // Else the first press after typing would only close a phone's keyboard
      keyboardShouldPersistTaps="handled"
      style={styles.sheet}
    >
      {/* The sheet measures only what is inside */}
      <View style={styles.content}>
        <TPSLForm {...form} />
      </View>
    </BottomSheetScrollView>
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: theme.color.darkGray[100] },
  content: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 40 },
});
