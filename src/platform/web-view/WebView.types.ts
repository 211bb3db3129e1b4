import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPage {
  /** Comes as the data of a message event. */
  post: (message: string | object) => void;
  reload: () => void;
}

/** What to show: the pages of an address, or a page of its own. */
type Source =
  | {
      /** The view sends to and hears only pages of this address's origin, and shows no others unless `mayLeave`. */
      url: string;
      html?: undefined;
    }
  | {
      /** A whole page. It belongs to no origin and reaches nothing of the app; its links open outside. */
      html: string;
      url?: undefined;
    };

export type WebViewProps = Source & {
  ref?: Ref<WebPage>;
  /** What a screen reader says */
  title: string;
  /** Global variables that are there before the page's own scripts. In a browser they come as its first message. */
  globals?: Record<string, string | number | boolean>;
  /** Leaves nothing on the phone. A browser keeps what the page stores. */
  isPrivate?: boolean;
  /** Shows whatever pages the first one leads to. */
  mayLeave?: boolean;
  /** Lets the pages of the address's origin, and no others, use camera and microphone. */
  canRecord?: boolean;
  scrollEnabled?: boolean;
  onLoad?: () => void;
  /** Each address that the view comes to. A browser tells only those of the app's own origin. */
  onAddress?: (address: string) => void;
  /** Texts that the page sends */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
