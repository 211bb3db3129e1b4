/** What the chart's page asks for. */
export type ChartMessage =
  { type: 'settings' } | { type: 'interval'; interval: string } | { type: 'cancel'; orderId: string };

/**
 * The fields are unknown because nothing has checked them yet; valid JSON can also be just null.
 */
type Message = { charts?: unknown; interval?: unknown; type?: unknown; order?: { order_id?: unknown } | null } | null;

/**
 * Empty arrays and objects count as not filled, so {"charts":[],"interval":"15"} is an interval
 * message.
 */
const isFilled = (value: unknown) =>
  Boolean(value) && (typeof value !== 'object' || Object.keys(value ?? {}).length > 0);

/** Null for unknown messages. */
export function readChartMessage(text: string): ChartMessage | null {
  let message: Message;
  try {
    message = JSON.parse(text);
  } catch {
    return null;
  }
  // Charts are checked first, since a settings message can carry an interval as well.
  if (isFilled(message?.charts)) return { type: 'settings' };
  if (isFilled(message?.interval)) return { type: 'interval', interval: String(message?.interval) };
  const orderId = message?.order?.order_id;
  return message?.type === 'cancel' && typeof orderId === 'string' && orderId ? { type: 'cancel', orderId } : null;
}
