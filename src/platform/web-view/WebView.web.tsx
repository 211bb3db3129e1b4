import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { originOf } from './originOf';
import type { WebViewProps } from './WebView.types';

/** A frame, into whose page a browser lets nobody put scripts: everything goes by message. */
export function WebView({
  ref,
  url,
  html,
  title,
  globals,
  mayLeave,
  canRecord,
  scrollEnabled = true,
  onLoad,
  onAddress,
  onMessage,
  style,
  testID,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [loads, setLoads] = useState(0);
  // A page without an address has no origin
  const origin = url === undefined ? 'null' : originOf(url);

  const post = (message: string | object) =>
    frame.current?.contentWindow?.postMessage(message, url === undefined ? '*' : origin);
  useImperativeHandle(ref, () => ({ post, reload: () => setLoads((count) => count + 1) }));

  // Before the page can load: an effect that runs later may miss the first messages
  useLayoutEffect(() => {
    const receive = ({ source, origin: sender, data }: MessageEvent<unknown>) => {
      const isMeant = source !== null && source === frame.current?.contentWindow && sender === origin;
      if (isMeant && typeof data === 'string') onMessage?.(data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [origin, onMessage]);

  return (
    <View style={style}>
      <iframe
        // Each page gets a frame of its own: in the same one it would be a step for the browser's back button
        key={`${loads} ${url ?? html}`}
        ref={frame}
        src={url}
        title={title}
        srcDoc={html && `${html}<base target="_blank">`}
        sandbox={
          html === undefined
            ? `allow-scripts allow-same-origin${mayLeave ? ' allow-forms' : ''}`
            : 'allow-scripts allow-popups allow-popups-to-escape-sandbox'
        }
        // Without an origin behind them, the rights are those of the first page's origin alone
        allow={canRecord ? 'camera; microphone' : undefined}
        scrolling={scrollEnabled ? undefined : 'no'}
        onLoad={() => {
          if (globals) post(globals);
          onLoad?.();
          const address = readAddress(frame.current);
          if (address) onAddress?.(address);
        }}
        data-testid={testID}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}

/** Browsers keep the address of other origins' pages to themselves. */
function readAddress(frame: HTMLIFrameElement | null): string | undefined {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
