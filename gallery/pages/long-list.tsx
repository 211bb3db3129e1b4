/*
 * Puts a list of 2,000 rows under constant price changes, with a store whose account data can be
 * made to fail. A timer calls `changePrices`, which writes to a map outside React and notifies the
 * listener of the changed row. `Row` subscribes under its name, so a price change does not render
 * the list. The button alters the answers that the store was created with, to be seen on a later
 * refresh.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { Button } from '../../src/design-system/buttons/Button';
import { HStack } from '../../src/design-system/layout/HStack';
import { LegendList } from '../../src/design-system/lists/LegendList';
import { ListHeader } from '../../src/design-system/lists/ListHeader';
import { ListHeaderItem } from '../../src/design-system/lists/ListHeaderItem';
import { PullToRefresh } from '../../src/design-system/lists/PullToRefresh';
import { getCurrencyIcon } from '../../src/design-system/press/getCurrencyIcon';
import { Pressable } from '../../src/design-system/press/Pressable';
import { Typography } from '../../src/design-system/text/Typography';
import { globalStyles } from '../../src/design-system/theme/globalStyles';
import { LIST_HEADER_TOP_INSET, LIST_TOP_INSET } from '../../src/design-system/theme/layoutSizes';
import { ToastContainer } from '../../src/design-system/toasts/ToastContainer';
import { createTestStore } from '../../src/store/testing/createTestStore';
import { account } from '../../src/store/testing/records';
import { userRequests } from '../../src/store/thunks/userRequests';

const coins = ['BTC', 'ETH', 'SOL', 'XRP'];
/**
 * The coins repeat in turn while the number goes on: index 0 gives BTC-1, index 5 gives ETH-6. The
 * number makes each name unique, as the list keys and both maps require.
 */
const names = Array.from({ length: 2000 }, (_, index) => `${coins[index % 4]}-${index + 1}`);

// Prices are kept outside of React, so that a change only renders the row that listens for it
const prices = new Map(names.map((name, index) => [name, 100 + index]));
/**
 * Holds one listener per name. A second mounted row with the same name would replace the first
 * one's listener.
 */
const listeners = new Map<string, () => void>();

/**
 * Makes five changes per call. At one call every 100 ms that comes to 50 a second.
 */
function changePrices() {
  for (let change = 0; change < 5; change++) {
    // Half of the changes affect the first rows, which are in view
    const range = change % 2 ? names.length : 20;
    // Math.random stays below 1, so the index stays below the range. Changes 0, 2 and 4 draw from
    // the first 20 names, 1 and 3 from all 2,000.
    const name = names[Math.floor(Math.random() * range)] ?? '';
    // Moves the price by at least -0.5 and less than 0.5. It has to be stored before the listener
    // is called, because React reads the price again at that point.
    prices.set(name, (prices.get(name) ?? 0) + Math.random() - 0.5);
    // Rows that are not mounted have no listener. Their price still changes in the map and is read
    // when they mount.
    listeners.get(name)?.();
  }
}

function Row({ name }: { name: string }) {
  const price = useSyncExternalStore(
    (listener) => {
      // The subscribe function is new on each render, so React removes the old listener and adds a
      // new one each time. This also moves the subscription along when the row is given another
      // name.
      listeners.set(name, listener);
      return () => listeners.delete(name);
    },
    () => prices.get(name),
  );
  return (
    <Pressable onPress={() => {}} style={{ paddingHorizontal: 16, paddingVertical: 12 }}>
      <HStack space={1}>
        {getCurrencyIcon({ currencyName: name, size: 24 })}
        <Typography style={globalStyles.flex}>{name}</Typography>
        <Typography variant="body1SemiBold">{price?.toFixed(2)}</Typography>
      </HStack>
    </Pressable>
  );
}

const answers = {
  'private/get_account_summaries': account(5),
  'private/get_open_orders': [],
  'private/get_positions': [],
};

const MAINTENANCE = { code: 11051, message: 'maintenance' };

/** 2,000 rows of which 50 a second change, on an account whose data may fail to load. */
export function Page() {
  // A copy, because the button changes it in place while `answers` has to stay intact to restore
  // from. State keeps the same object for as long as the page is mounted.
  const [known] = useState<Record<string, unknown>>(() => ({ ...answers }));
  const [{ store }] = useState(() => createTestStore(known));
  const [fails, setFails] = useState(false);

  useEffect(() => {
    void store.dispatch(userRequests.fetchAccountSummary());
    const timer = setInterval(changePrices, 100);
    // Without this the timer would go on changing prices after the page is left.
    return () => clearInterval(timer);
  }, [store]);

  return (
    <Provider store={store}>
      <View style={{ flex: 1 }}>
        <View style={{ position: 'absolute', zIndex: 1, top: LIST_HEADER_TOP_INSET, left: 12, right: 12 }}>
          <ListHeader withLiquidGlass>
            <ListHeaderItem text="Instrument" />
            <ListHeaderItem text="Price" />
          </ListHeader>
        </View>
        <LegendList
          data={names}
          keyExtractor={(name) => name}
          renderItem={({ item }) => <Row name={item} />}
          topInset={LIST_TOP_INSET}
          refreshControl={<PullToRefresh progressViewOffset={LIST_HEADER_TOP_INSET - 16} />}
          testID="rows"
        />
        <HStack style={{ position: 'absolute', bottom: 16, left: 16 }}>
          <Button
            small
            onPress={() => {
              // `known` is changed in place because the store was created with this very object
              // and is not created again. Restoring overwrites the failing entry with the empty
              // list from `answers`. The failure is a function, so that a rejected promise comes
              // into being when it is called and not at the press.
              if (fails) Object.assign(known, answers);
              else known['private/get_positions'] = () => Promise.reject(MAINTENANCE);
              setFails(!fails);
            }}
          >
            {fails ? 'Positions fail' : 'All data loads'}
          </Button>
        </HStack>
      </View>
      <ToastContainer />
    </Provider>
  );
}
