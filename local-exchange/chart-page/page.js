// Exchanges messages with the app, which sends the user's position, orders and chart settings. In a web view they
// arrive as events of the document, in a frame as events of the window.
import { CandleChart } from './CandleChart.js';

const query = new URLSearchParams(location.search);
const find = (name) => document.querySelector(`[data-testid="chart-${name}"]`);

const send = (message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, '*');
};

const chart = new CandleChart(query.get('symbol') ?? '', (interval) => send({ interval }));

const read = (data) => {
  try {
    return JSON.parse(data);
  } catch {
    return data;
  }
};

const showCancelButtons = (orders) => {
  const buttons = orders.map((order) => {
    const button = document.createElement('button');
    button.textContent = `Cancel ${order.order_id}`;
    button.dataset.testid = `chart-cancel-${order.order_id}`;
    button.onclick = () => send({ type: 'cancel', order });
    return button;
  });
  find('orders').replaceChildren(...buttons);
};

const receive = ({ data }) => {
  const message = read(data);
  find('received').append(`${JSON.stringify(message, null, 2)}\n`);
  if (!Array.isArray(message?.orders)) return;
  showCancelButtons(message.orders);
  chart.showLines(message.positionLineData ?? {}, message.orders);
  if (message.chartInterval) chart.choosePeriod(message.chartInterval);
};

find('query').textContent = [...query].map((pair) => pair.join(': ')).join(', ');
find('settings').onclick = () => send({ charts: [{ type: 'candles', color: 'green' }] });
find('interval').onclick = () => send({ interval: '15' });
window.addEventListener('message', receive);
document.addEventListener('message', receive);
