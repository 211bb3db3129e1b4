import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '../theme/theme';
import { useSheetBottomPadding } from './useSheetBottomPadding';

type Props = { children: ReactNode; buttons?: ReactNode };

// px
const BAR_TOP = 16;
const BAR_BOTTOM = 40;
const BUTTON_HEIGHT = 46;

/** For sheets that are as high as their content: the buttons stay visible however long that is. */
export function ContentAboveButtons({ children, buttons }: Props) {
  const paddingBottom = useSheetBottomPadding(BAR_BOTTOM);
  // Starts with the height of one-line buttons, so that the sheet only changes its height for higher ones
  const [barHeight, setBarHeight] = useState(BAR_TOP + BUTTON_HEIGHT + paddingBottom);
  return (
    <>
      <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
        <View style={[styles.content, { paddingBottom: barHeight }]}>{children}</View>
      </BottomSheetScrollView>
      {buttons && (
        <View
          style={[styles.bar, { paddingBottom }]}
          onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
        >
          {buttons}
        </View>
      )}
    </>
  );
}

const fill = theme.color.darkGray[100];

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: fill },
  content: { paddingHorizontal: 24, paddingTop: 24 },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingHorizontal: 24,
    paddingTop: BAR_TOP,
    backgroundColor: fill,
  },
});
