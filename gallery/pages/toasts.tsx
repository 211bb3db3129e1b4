/*
 * Shows toasts in two ways. Each entry of `toasts` is drawn in place by `Toast`, without the
 * store, so that all of them can be compared at rest. The buttons at the end go through
 * `showToast` instead, as the app does, and so show how toasts appear over the screen and go away.
 * One of these is persistent, the other is not.
 */
import { useState } from 'react';
import { Button } from '../../src/design-system/buttons/Button';
import { Toast } from '../../src/design-system/toasts/Toast';
import type { ToastData } from '../../src/store/toasts/ToastData';
import { useToast } from '../../src/store/toasts/useToast';
import { Sample, Samples } from '../Samples';

/**
 * The keys are the titles of the samples and their React keys, and they appear in the order
 * written here. The entries cover orders, trades, plain messages and errors, with both sides where
 * a side matters. "A long word" has texts without a blank, where a line can't break as usual, and
 * "A long amount" has many digits in both the amount and the price.
 */
const toasts: Record<string, ToastData> = {
  Submitted: {
    variant: 'submit',
    topText: 'Order submitted',
    topSubText: 'BTC-PERPETUAL',
    orderStatus: 'buy',
    amount: '10,000 USD',
    price: '$67,412.50',
    currency: 'btc',
  },
  'At the market price': {
    variant: 'submit',
    topText: 'Order submitted',
    topSubText: 'ETH-PERPETUAL',
    orderStatus: 'sell',
    amount: '2.5 ETH',
    price: 'Market Price',
    currency: 'eth',
  },
  Bought: {
    variant: 'confirm',
    topText: 'Trade',
    topSubText: 'BTC-27JUN25-80000-C maker',
    orderStatus: 'buy',
    isTrade: true,
    isOrderFilled: true,
    amount: '0.1 BTC',
    price: '0.0125',
    currency: 'btc',
  },
  Sold: {
    variant: 'confirm',
    topText: 'Trade',
    topSubText: 'SOL_USDC taker',
    orderStatus: 'sell',
    isTrade: true,
    isOrderFilled: true,
    amount: '40 SOL',
    price: '152.11',
    currency: 'sol',
  },
  Edited: { variant: 'edit', topText: 'Order edited', topSubText: 'BTC-PERPETUAL', bottomText: 'New price 67,400' },
  Cancelled: { variant: 'cancel', topText: 'Order cancelled', topSubText: 'BTC-PERPETUAL', orderStatus: 'buy' },
  Notice: { variant: 'system', topText: 'Not shown', bottomText: 'Saved to clipboard' },
  'A long word': {
    variant: 'success',
    topText: 'Withdrawal',
    topSubText: 'BTC_USDC-FS-25DEC26_PERPETUAL_and_more_without_a_blank_in_it',
    bottomText: 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdqar0srrr7xfkvy5l643lydnw',
    listItems: ['0x71C7656EC7ab88b098defB751B7401B5f6d8976F0x71C7656EC7ab88b098defB'],
  },
  'A long amount': {
    variant: 'submit',
    topText: 'Order submitted',
    topSubText: 'SHIB_USDC',
    orderStatus: 'sell',
    amount: '123,456,789,012.123456 SHIB',
    price: '0.000012345678901234',
    currency: 'shib',
  },
  Success: { variant: 'success', bottomText: 'Your nickname is saved' },
  Error: {
    variant: 'error',
    topText: 'Request rejected',
    bottomText: 'The trade amount must meet or exceed the minimum order size, which is more than fits into one line',
    listItems: ['0.1 BTC for options', '10 USD for futures'],
  },
};

export function Page() {
  const { showToast } = useToast();
  // Numbers the toasts, so that several in a row can be told apart.
  const [shown, setShown] = useState(0);
  return (
    <Samples>
      {Object.entries(toasts).map(([name, data]) => (
        <Sample key={name} title={name}>
          <Toast {...data} />
        </Sample>
      ))}
      <Sample title="Over the screen" inRow>
        <Button
          small
          onPress={() => {
            // Changes the number for the next render only. `shown` keeps its old value within this
            // press, which is why the text below adds 1 again: the first press stores 1 and shows
            // "Toast 1".
            setShown(shown + 1);
            showToast({ variant: 'success', bottomText: `Toast ${shown + 1}` });
          }}
        >
          Show one
        </Button>
        <Button
          small
          onPress={() =>
            showToast({
              variant: 'error',
              bottomText: 'This one stays until somebody closes it, however long that takes',
              persistent: true,
            })
          }
        >
          Keep one open
        </Button>
      </Sample>
    </Samples>
  );
}
