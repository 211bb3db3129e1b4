import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPage {
  /** Comes as the data of a message event. */
  post: (message: string | object) => void;
  reload: () => void;
}

export interface WebViewProps {
  ref?: Ref<WebPage>;
  /** The view shows, sends to and hears only pages of this address's origin. */
  url: string;
  /** What a screen reader says */
  title: string;
  /** Global variables that are there before the page's own scripts. In a browser they come as its first message. */
  globals?: Record<string, string | number | boolean>;
  /** Leaves nothing on the phone. A browser keeps what the page stores. */
  isPrivate?: boolean;
  scrollEnabled?: boolean;
  onLoad?: () => void;
  /** Texts that the page sends */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
