/**
 * Stands for the page of the exchange's chart service, which the app shows in a web view, or in a browser in a frame. A
 * web view gets messages as events of the document, a frame as those of its window.
 */
export const chartPage = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Chart</title>
    <style>
      body { margin: 16px; background: #16181c; color: #e8e8ea; font: 14px/20px sans-serif; }
      h1 { margin: 0 0 8px; font-size: 16px; }
      button { margin: 0 8px 8px 0; padding: 8px 12px; border: 0; border-radius: 8px; background: #2c3038; color: inherit; font: inherit; }
      pre { white-space: pre-wrap; overflow-wrap: anywhere; }
    </style>
  </head>
  <body>
    <h1 data-testid="chart-query"></h1>
    <button data-testid="chart-settings">Save the settings</button>
    <button data-testid="chart-interval">Choose 15 minutes</button>
    <span data-testid="chart-orders"></span>
    <pre data-testid="chart-received"></pre>
    <script>
      const find = (name) => document.querySelector('[data-testid="chart-' + name + '"]');
      const send = (message) => {
        const text = JSON.stringify(message);
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
        else parent.postMessage(text, '*');
      };
      const read = (data) => {
        try {
          return JSON.parse(data);
        } catch {
          return data;
        }
      };
      const showOrders = (orders) => {
        const buttons = orders.map((order) => {
          const button = document.createElement('button');
          button.textContent = 'Cancel ' + order.order_id;
          button.dataset.testid = 'chart-cancel-' + order.order_id;
          button.onclick = () => send({ type: 'cancel', order });
          return button;
        });
        find('orders').replaceChildren(...buttons);
      };
      const receive = ({ data }) => {
        const message = read(data);
        find('received').append(JSON.stringify(message, null, 2) + '\\n');
        if (Array.isArray(message?.orders)) showOrders(message.orders);
      };

      find('query').textContent = [...new URLSearchParams(location.search)].map((pair) => pair.join(': ')).join(', ');
      find('settings').onclick = () => send({ charts: [{ type: 'candles', color: 'green' }] });
      find('interval').onclick = () => send({ interval: '15' });
      window.addEventListener('message', receive);
      document.addEventListener('message', receive);
    </script>
  </body>
</html>
`;
