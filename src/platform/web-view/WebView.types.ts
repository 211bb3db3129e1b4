import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPage {
  /** The page gets it as the data of a message event. */
  post: (message: string | object) => void;
  reload: () => void;
}

/** What to show: pages at an address, or HTML. */
type Source =
  | {
      /**
       * Messages are only exchanged with pages of this address's origin, and others don't load unless `mayLeave` is
       * true.
       */
      url: string;
      html?: undefined;
    }
  | {
      /** A complete page. It has no origin and no access to the app; its links open outside. */
      html: string;
      url?: undefined;
    };

export type WebViewProps = Source & {
  ref?: Ref<WebPage>;
  /** Read by screen readers */
  title: string;
  /**
   * Global variables that are set before the page's own scripts run. In browsers they are sent as the first message.
   */
  globals?: Record<string, string | number | boolean>;
  /** Stores nothing on the phone. Browsers keep what the page stores. */
  isPrivate?: boolean;
  /** Also allows pages of other origins. */
  mayLeave?: boolean;
  /** Lets pages of the address's origin, and no others, use camera and microphone. */
  canRecord?: boolean;
  scrollEnabled?: boolean;
  onLoad?: () => void;
  /** Called with each new address. Browsers only report those of the app's own origin. */
  onAddress?: (address: string) => void;
  /** Called with each string that the page sends */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
