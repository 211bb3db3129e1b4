/**
 * Runs in the page: notes what changes in view until nothing does any more, but not before there is an element for
 * `selector`. `start` is the first press, or else the call.
 */
export function watchPage(selector = 'body') {
  // So many checks without a change, 100 ms apart, count as the end. A busy page checks less often.
  const quietChecks = 10;
  // The app asks for the margins of an order only after two seconds, which holds nobody up
  const late = '[data-testid="orderForm.margin"]';
  const changes = [];
  let checksLeft = quietChecks;
  let start = performance.mark('start').startTime;
  const listening = new AbortController();
  const takePress = (event) => {
    start = event.timeStamp;
  };
  window.addEventListener('pointerdown', takePress, { capture: true, once: true, signal: listening.signal });

  const observer = new MutationObserver((records) => {
    const time = performance.now();
    for (const { type, target, addedNodes, attributeName } of records) {
      // Animations go on after all is there
      const isStyle = attributeName === 'style';
      for (const node of type === 'childList' ? addedNodes : [target]) changes.push({ time, node, isStyle });
      if (!isStyle) checksLeft = quietChecks;
    }
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });

  const isSeen = ({ time, node }) => {
    const element = node instanceof Element ? node : node.parentElement;
    if (time < start || !element?.isConnected || element.closest(`[inert], ${late}`)) return false;
    const { top, bottom, left, right } = element.getBoundingClientRect();
    return bottom > 0 && right > 0 && top < innerHeight && left < innerWidth && bottom > top && right > left;
  };

  globalThis.pageAtRest = new Promise((resolve) => {
    const timer = setInterval(() => {
      if (!document.querySelector(selector) || --checksLeft > 0) return;
      clearInterval(timer);
      observer.disconnect();
      listening.abort();
      const seen = changes.filter(isSeen);
      resolve({ start, shown: seen[0]?.time, complete: seen.findLast(({ isStyle }) => !isStyle)?.time });
    }, 100);
  });
}
