export type ToastVariant = 'confirm' | 'submit' | 'edit' | 'cancel' | 'rfq' | 'error' | 'system' | 'success';

/** The content of a toast. */
export type ToastData = {
  /** The title; "system" toasts have their own. */
  topText?: string;
  topSubText?: string;
  /** The message itself. */
  bottomText?: string;
  variant?: ToastVariant;
  listItems?: string[];
  orderStatus?: 'buy' | 'sell';
  isOrderFilled?: boolean;
  isTrade?: boolean;
  /** Formatted, like `amount`. Shown only if both are set. */
  price?: string;
  amount?: string;
  /** Icon key of a coin's logo. */
  currency?: string;
  /** Stays until it is dismissed. */
  persistent?: boolean;
};
