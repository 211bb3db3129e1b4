import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { originOf } from './originOf';
import type { WebViewProps } from './WebView.types';

/** An iframe. Browsers allow no injected scripts there, so everything is sent as messages. */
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
  // The origin of pages without an address
  const origin = url === undefined ? 'null' : originOf(url);

  const post = (message: string | object) =>
    frame.current?.contentWindow?.postMessage(message, url === undefined ? '*' : origin);
  useImperativeHandle(ref, () => ({ post, reload: () => setLoads((count) => count + 1) }));

  // A layout effect, as a later one could miss the page's first messages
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
        // A new frame for each page: navigating within one would add a step to the browser's history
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
        // Without a listed origin, the permission only applies to that of the first page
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

/** Browsers hide the address of pages from other origins. */
function readAddress(frame: HTMLIFrameElement | null): string | undefined {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
