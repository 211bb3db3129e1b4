/*
 * Arranges the trading tab as one scrolling page. The focus of the screen decides what is mounted:
 * the order book, the greeks and the user's own items go when another screen covers this one and
 * are built anew on return, while the order form stays. All of them sit inside one
 * `EventEmitterProvider`, so they share the same context for trade events.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { HStack } from '../../design-system/layout/HStack';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Staggered } from '../../design-system/layout/Staggered';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import { theme } from '../../design-system/theme/theme';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { OrderForm } from '../../order-entry/OrderForm';
import { EventEmitterProvider } from '../../trading/trade-events/TradeEvents';
import { GreeksInfo } from '../greeks/GreeksInfo';
import { OrderBook } from '../order-book/OrderBook';
import { UserInstrumentItems } from '../own-items/UserInstrumentItems';

/** The order book beside the order form, and below them what the user holds. */
export function TradeView({ instrumentName }: { instrumentName: string }) {
  // Tells whether the screen has the focus, not whether this tab is selected: a swipe to another
  // tab doesn't change it.
  const isFocused = useIsFocused();
  // The focus checks are inside the `View`s, not around them, so the column of the book keeps its
  // width and the form doesn't move while the book is gone.
  return (
    <ScrollView
      withoutTopInset
      keyboardDismissMode="on-drag"
      alwaysBounceVertical={false}
      refreshControl={<PullToRefresh />}
    >
      <EventEmitterProvider>
        <Column style={styles.top}>
          <HStack alignItems="flex-start" space={1.5}>
            <View style={styles.book}>
              {isFocused && (
                <Staggered size="part">
                  <OrderBook instrumentName={instrumentName} />
                  {!ZolvantTypes.isSpotInstrument(instrumentName) && <GreeksInfo instrumentName={instrumentName} />}
                </Staggered>
              )}
            </View>
            {/* Stays mounted while another screen covers it, to keep what the user has entered */}
            <View style={styles.form}>
              <Staggered size="part">
                <OrderForm instrumentName={instrumentName} />
              </Staggered>
            </View>
          </HStack>
        </Column>
        <View style={styles.ownItems}>
          {isFocused && (
            <Staggered size="part">
              <UserInstrumentItems instrument={instrumentName} />
            </Staggered>
          )}
        </View>
      </EventEmitterProvider>
    </ScrollView>
  );
}

/**
 * Of the width that the gap leaves, the book gets 0.75 / 1.75, about 43 %, and the form the other
 * 57 %.
 */
const styles = StyleSheet.create({
  top: { marginTop: 8 },
  // Without a `minWidth` of 0, a long figure would push the form off the screen
  book: { flex: 0.75, minWidth: 0 },
  form: { flex: 1, minWidth: 0 },
  ownItems: { marginTop: 16, backgroundColor: theme.color.darkGray[200] },
});
