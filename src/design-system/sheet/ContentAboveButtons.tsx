import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '../theme/theme';

type Props = {
  children: ReactNode;
  buttons?: ReactNode;
  /** px */
  buttonsHeight?: number;
};

/** For a sheet as high as its content: the buttons stay in reach however long that is. */
export const ContentAboveButtons = ({ children, buttons, buttonsHeight = 46 }: Props) => (
  <>
    <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
      <View style={[styles.content, { paddingBottom: buttonsHeight + BAR_TOP + BAR_BOTTOM }]}>{children}</View>
    </BottomSheetScrollView>
    {buttons && <View style={styles.bar}>{buttons}</View>}
  </>
);

const fill = theme.color.darkGray[100];
const BAR_TOP = 16;
const BAR_BOTTOM = 40;

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: fill },
  content: { paddingHorizontal: 24, paddingTop: 24 },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingHorizontal: 24,
    paddingTop: BAR_TOP,
    paddingBottom: BAR_BOTTOM,
    backgroundColor: fill,
  },
});
