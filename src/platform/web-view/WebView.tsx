import { useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { isPageAddress, openLink } from '../links/links';
import { originOf } from './originOf';
import type { WebViewProps } from './WebView.types';

// Its own list of origins compares only how an address begins, and hands all others to the phone's browser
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
        // Where pages of web views listen: for texts, the two systems differ
        const target = Platform.OS === 'ios' && typeof message === 'string' ? 'window' : 'document';
        const event = `new MessageEvent('message', { data: ${JSON.stringify(message)} })`;
        // The page itself checks, as another one may have come meanwhile
        const isMeant = `location.origin === ${JSON.stringify(origin)}`;
        view.current?.injectJavaScript(`if (${isMeant}) ${target}.dispatchEvent(${event}); true;`);
      },
      reload: () => view.current?.reload(),
    }),
    [origin],
  );

  // Android asks nobody but the user, whichever page wants to record
  const recorders = canRecord ? JSON.stringify(origin) : 'undefined';
  const silence = `if (location.origin !== ${recorders}) {
    for (const name of ['mediaDevices', 'getUserMedia', 'webkitGetUserMedia']) {
      Object.defineProperty(Navigator.prototype, name, { value: undefined });
    }
  }`;

  return (
    // The library wraps the page in a view that only fills its parent, so the size has to be set out here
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
        // By itself the view logs the address, which may open what only the user should see
        onError={(event) => console.warn(`A page was not loaded: ${event.nativeEvent.code}`)}
        mediaCapturePermissionGrantType={canRecord && shownOrigin === origin ? 'grantIfSameHostElseDeny' : 'deny'}
        setSupportMultipleWindows={!mayLeave}
        automaticallyAdjustContentInsets={false}
        mediaPlaybackRequiresUserAction={!canRecord}
        allowsInlineMediaPlayback={canRecord}
        onMessage={({ nativeEvent }) => {
          if (originOf(nativeEvent.url) === origin) onMessage?.(nativeEvent.data);
        }}
        // The system ends pages when it runs short of memory; on Android their view can't be used again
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
  // Android ends the app when a wholly opaque page comes in with a transition
  page: { backgroundColor: 'transparent', opacity: 0.99 },
});
