/*
 * Shows the chart page in a web view and carries messages both ways. After each load the page gets
 * the position, the orders and the stored preferences; its own messages are saved as preferences
 * or cancel an order. A change of the position or orders isn't posted to the running page: it
 * triggers a reload, and onLoad then sends the fresh data.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { theme } from '../../design-system/theme/theme';
import { useChangeCount } from '../../live/useChangeCount';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { WebView } from '../../platform/web-view/WebView';
import type { WebPage } from '../../platform/web-view/WebView.types';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { useOrderActions } from '../../trading/orders/useOrderActions';
import { chartAddress } from './chartAddress';
import { readChartPreferences, saveChartInterval, saveChartSettings } from './chartPreferences';
import { readChartMessage } from './readChartMessage';
import { useChartData } from './useChartData';

const GLOBALS = { isNativeApp: true };

/** The chart service's page for an instrument, with the user's position and orders in it. */
export function TradingChart({ instrumentName }: { instrumentName: string }) {
  const { chartPage } = useConfig();
  const { isTestnet } = useEnvironment();
  const { height } = useWindowDimensions();
  const { isLocked } = useLocalAuthState();
  const { cancelOrder } = useOrderActions();
  const page = useRef<WebPage>(null);

  const data = useChartData(instrumentName);
  // During a break, the page may have failed to load, or missed prices
  const reconnects = useChangeCount(useAppSelector(isConnectedSelector), (_, isConnected) => isConnected);
  // Text is compared by value, so a new orders array with the same ids, amounts and prices causes
  // no reload.
  const content = JSON.stringify([
    reconnects,
    data.positionLineData.position,
    // The ids matter, too: the page cancels orders by them
    data.orders.map(({ order_id, amount, price }) => [order_id, amount, price]),
  ]);
  // Starts with the current content, so the first run of the effect finds no difference and
  // doesn't load the page a second time.
  const shownContent = useRef(content);
  useEffect(() => {
    // The page reads the position and the orders only when it loads
    if (shownContent.current !== content) page.current?.reload();
    shownContent.current = content;
  }, [content]);

  const parts = ZolvantTypes.splitInstrument(instrumentName);
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!parts?.currency) return null;

  // The data goes out twice, first as it is, then as JSON text with the preferences added. JSON
  // leaves out undefined values, so a preference that was never saved has no key there.
  const sendData = () => {
    page.current?.post(data);
    page.current?.post(JSON.stringify({ ...data, ...readChartPreferences(parts) }));
  };

  const receive = (text: string) => {
    // While the app is locked, messages of every type are dropped, settings included.
    const message = isLocked ? null : readChartMessage(text);
    if (message?.type === 'settings') saveChartSettings(parts, text);
    if (message?.type === 'interval') saveChartInterval(parts, message.interval);
    if (message?.type !== 'cancel') return;
    // The reload doesn't wait for the answer. When the order later leaves the list, the content
    // changes and the page loads once more.
    void cancelOrder(message.orderId);
    page.current?.reload();
  };

  return (
    <WebView
      ref={page}
      url={chartAddress(chartPage, parts, isTestnet)}
      title="Chart"
      globals={GLOBALS}
      isPrivate
      scrollEnabled={false}
      onLoad={sendData}
      onMessage={receive}
      testID="chart-page"
      style={[styles.chart, { height: 0.7 * height }]}
    />
  );
}

const styles = StyleSheet.create({
  chart: { flexGrow: 1, flexShrink: 1, backgroundColor: theme.color.darkGray[40] },
});
