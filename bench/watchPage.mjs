/**
 * Runs in the page: records visible changes until there are no more and an element matches `selector`. `start` is the
 * time of the touch, and `release` the time when it ends. Both are the same for a key, and the time of this call if
 * nothing is pressed.
 */
export function watchPage(selector = 'body') {
  // The page is complete after this many checks without a change, 100 ms apart. A busy page checks less often.
  const quietChecks = 10;
  // The margins of an order are only requested after two seconds, and nobody has to wait for them
  const late = '[data-testid="orderForm.margin"]';
  // Positions first show the last figures of the exchange, and follow the market half a second later
  const positions = '[data-testid^="position-card-"]';
  // Pages that are rendered ahead, behind the visible one
  const behind = '[style*="z-index: -1"]';
  const changes = [];
  let checksLeft = quietChecks;
  let start = performance.mark('start').startTime;
  let release = start;
  let shown;
  const listening = new AbortController();
  const once = { capture: true, once: true, signal: listening.signal };
  const touch = ({ timeStamp }) => {
    start = timeStamp;
    shown = undefined;
  };
  const markRelease = ({ timeStamp }) => {
    release = timeStamp;
  };
  const type = (event) => {
    touch(event);
    markRelease(event);
  };
  window.addEventListener('keydown', type, once);
  window.addEventListener('pointerdown', touch, once);
  window.addEventListener('pointerup', markRelease, once);

  const observer = new MutationObserver((records) => {
    const time = performance.now();
    for (const { type, target, addedNodes, attributeName } of records) {
      // On each render React empties a field's name and removes it again, which changes nothing visible
      if (attributeName === 'name') continue;
      // Animations may continue after everything is there
      const isStyle = attributeName === 'style';
      if (type === 'characterData' && target.parentElement?.closest(positions)) continue;
      for (const node of type === 'childList' ? addedNodes : [target]) changes.push({ time, node, isStyle });
      if (!isStyle) checksLeft = quietChecks;
    }
    // Checked at once, as a pressed element may be gone or covered later
    if (shown === undefined && changes.some(isSeen)) shown = time;
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });

  const isSeen = ({ time, node }) => {
    const element = node instanceof Element ? node : node.parentElement;
    if (time < start || !element?.isConnected || element.closest(`[inert], ${behind}, ${late}`)) return false;
    const { top, bottom, left, right } = element.getBoundingClientRect();
    const isInWindow = bottom > 0 && right > 0 && top < innerHeight && left < innerWidth;
    // Elements with a width of one px are meant for screen readers only
    if (!isInWindow || bottom <= top || right - left <= 1) return false;
    const x = (Math.max(left, 0) + Math.min(right, innerWidth)) / 2;
    return !isCovered(element, x, Math.max(top, 0)) || !isCovered(element, x, Math.min(bottom, innerHeight) - 1);
  };

  // Lists continue behind the bars at the bottom
  const isCovered = (element, x, y) => {
    let above = document.elementFromPoint(x, y);
    if (element.contains(above)) return false;
    while (above && !above.contains(element)) {
      if (getComputedStyle(above).backgroundColor.startsWith('rgb(')) return true;
      above = above.parentElement;
    }
    return false;
  };

  globalThis.pageAtRest = new Promise((resolve) => {
    const timer = setInterval(() => {
      if (!document.querySelector(selector) || --checksLeft > 0) return;
      clearInterval(timer);
      observer.disconnect();
      listening.abort();
      const last = changes.findLast((change) => !change.isStyle && change.time >= release && isSeen(change));
      resolve({ start, release, shown, complete: last?.time });
    }, 100);
  });
}
