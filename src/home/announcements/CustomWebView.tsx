import { type ComponentProps, useCallback, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { WebView } from '../../platform/web-view/WebView';

type CustomWebViewProps = ComponentProps<typeof WebView> & {
  /** Makes the view as high as its page, which has to post its height in px. It doesn't scroll then. */
  autoHeight?: boolean;
  /** px; defaults to the window's width */
  width?: number;
  /** px; ignored with `autoHeight` */
  height?: number;
  backgroundColor?: string;
};

const MIN_HEIGHT = 20;

export function CustomWebView({
  autoHeight = false,
  width,
  height = MIN_HEIGHT,
  backgroundColor,
  ...props
}: CustomWebViewProps) {
  const window = useWindowDimensions();
  const [contentHeight, setContentHeight] = useState(MIN_HEIGHT);
  const readHeight = useCallback((text: string) => {
    const next = Number(text);
    if (next > 0 && Number.isFinite(next)) setContentHeight(next);
  }, []);

  return (
    <View style={{ width: width ?? window.width, height: autoHeight ? contentHeight : height, backgroundColor }}>
      <WebView scrollEnabled={!autoHeight} onMessage={readHeight} style={styles.page} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
