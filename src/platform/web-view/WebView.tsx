import { useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { isPageAddress, openLink } from '../links/links';
import { originOf } from './originOf';
import type { WebViewProps } from './WebView.types';

// The library's own check only compares the beginning of an address, and opens all others in the phone's browser
const ANY_ORIGIN = ['*'];

export function WebView({
  ref,
  url,
  html,
  title,
  globals = {},
  isPrivate,
  mayLeave,
  canRecord,
  scrollEnabled,
  onLoad,
  onAddress,
  onMessage,
  style,
  testID,
}: WebViewProps) {
  const view = useRef<PlatformWebView<object>>(null);
  const [restarts, setRestarts] = useState(0);
  const restart = () => setRestarts((count) => count + 1);
  const origin = originOf(url);
  const [shownOrigin, setShownOrigin] = useState(origin);

  const mayLoad = (address: string): boolean => {
    if (html === undefined) return mayLeave || originOf(address) === origin;
    if (isPageAddress(address)) void openLink(address);
    return address === 'about:blank';
  };

  useImperativeHandle(
    ref,
    () => ({
      post: (message) => {
        // Pages in web views expect messages there: for strings, the two systems differ
        const target = Platform.OS === 'ios' && typeof message === 'string' ? 'window' : 'document';
        const event = `new MessageEvent('message', { data: ${JSON.stringify(message)} })`;
        // Checked inside the page, as another one may have been loaded meanwhile
        const isMeant = `location.origin === ${JSON.stringify(origin)}`;
        view.current?.injectJavaScript(`if (${isMeant}) ${target}.dispatchEvent(${event}); true;`);
      },
      reload: () => view.current?.reload(),
    }),
    [origin],
  );

  // On Android, any page may ask the user to record, so this takes the functions away from other origins
  const recorders = canRecord ? JSON.stringify(origin) : 'undefined';
  const silence = `if (location.origin !== ${recorders}) {
    for (const name of ['mediaDevices', 'getUserMedia', 'webkitGetUserMedia']) {
      Object.defineProperty(Navigator.prototype, name, { value: undefined });
    }
  }`;

  return (
    // The library wraps the page in a view that fills its parent, so the size has to be set here
    <View style={style}>
      <PlatformWebView<object>
        key={restarts}
        ref={view}
        source={html === undefined ? { uri: url } : { html }}
        originWhitelist={ANY_ORIGIN}
        onShouldStartLoadWithRequest={(request) => request.isTopFrame === false || mayLoad(request.url)}
        injectedJavaScriptBeforeContentLoaded={`${silence} Object.assign(window, ${JSON.stringify(globals)}); true;`}
        onLoad={onLoad}
        onNavigationStateChange={({ url: address }) => {
          setShownOrigin(originOf(address));
          onAddress?.(address);
        }}
        // The default handler logs the address, which may give access to the user's data
        onError={(event) => console.warn(`A page was not loaded: ${event.nativeEvent.code}`)}
        mediaCapturePermissionGrantType={canRecord && shownOrigin === origin ? 'grantIfSameHostElseDeny' : 'deny'}
        setSupportMultipleWindows={!mayLeave}
        automaticallyAdjustContentInsets={false}
        mediaPlaybackRequiresUserAction={!canRecord}
        allowsInlineMediaPlayback={canRecord}
        onMessage={({ nativeEvent }) => {
          if (originOf(nativeEvent.url) === origin) onMessage?.(nativeEvent.data);
        }}
        // The system kills pages when memory is low; on Android their view can't be reused
        onContentProcessDidTerminate={restart}
        onRenderProcessGone={restart}
        incognito={isPrivate}
        cacheEnabled={!isPrivate}
        cacheMode={isPrivate ? 'LOAD_NO_CACHE' : undefined}
        scrollEnabled={scrollEnabled}
        accessibilityLabel={title}
        testID={testID}
        style={styles.page}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Android crashes when a fully opaque web view appears with a transition
  page: { backgroundColor: 'transparent', opacity: 0.99 },
});
