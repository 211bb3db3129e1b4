/*
 * Shows tabs above a pager whose pages hold a list of swipeable orders and two scroll views. The
 * panel at the bottom changes the form of the tabs, the login, the badge and the row that is
 * pointed at. `Page` holds all of that state and passes it down, while each order row keeps its
 * own width and presses. The tabs and the pages are built from the same login state, since they
 * belong together by their order.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../src/design-system/buttons/Button';
import { HStack } from '../../src/design-system/layout/HStack';
import { ScrollView } from '../../src/design-system/layout/ScrollView';
import { LegendList } from '../../src/design-system/lists/LegendList';
import { Icon } from '../../src/design-system/press/Icon';
import { Pressable } from '../../src/design-system/press/Pressable';
import { Swipeable } from '../../src/design-system/swipeable/Swipeable';
import { TabsWithPager } from '../../src/design-system/tabs/TabsWithPager';
import { Typography } from '../../src/design-system/text/Typography';
import { theme } from '../../src/design-system/theme/theme';
import { PillToggle } from '../../src/design-system/toggle/PillToggle';

const { darkGray, error } = theme.color;

/**
 * `Page` compares the form with `scrolling` and `header`. `plain` is compared with nothing and so
 * gives the default variant without scrolling.
 */
const forms = [
  { key: 'plain', label: 'Plain' },
  { key: 'scrolling', label: 'Scrolling' },
  { key: 'header', label: 'Header' },
];

/**
 * "Order 1" to "Order 40". The names are also the keys in both lists, so they have to be unique.
 */
const orders = Array.from({ length: 40 }, (_, index) => `Order ${index + 1}`);

function OrderRow({ name, isPointedAt }: { name: string; isPointedAt: boolean }) {
  // Stays 0 until the content has been laid out. `Swipeable` gets the measured width with the
  // render that follows.
  const [width, setWidth] = useState(0);
  // Belongs to one order. The `key` on the row in `Page` keeps it so: if the list draws another
  // order in the same place, the row starts anew at 0 instead of taking over this count. "Cancel"
  // sets it back to 0.
  const [presses, setPresses] = useState(0);
  return (
    <Swipeable
      width={width}
      swipeToLastChild={isPointedAt}
      childrenBaseStyles={{ backgroundColor: darkGray[200] }}
      childrenSwipedStyle={{ backgroundColor: darkGray[10], borderTopLeftRadius: 8, borderBottomLeftRadius: 8 }}
      swipeChildren={
        <Pressable
          onPress={() => setPresses(0)}
          style={{ flex: 1, width: 100, alignItems: 'center', justifyContent: 'center', backgroundColor: error[100] }}
        >
          <Typography>Cancel {name}</Typography>
        </Pressable>
      }
    >
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <Pressable onPress={() => setPresses(presses + 1)} style={{ padding: 16 }}>
          <Typography>{`${name}, ${presses} presses`}</Typography>
        </Pressable>
      </View>
    </Swipeable>
  );
}

export function Page() {
  // Also the `key` of the tabs, so another form mounts them afresh and they start at
  // `initialIndex` 1 again.
  const [form, setForm] = useState('plain');
  // Takes the history out of the tabs and out of the pages at once. "Recent trades" thereby moves
  // from index 2 to 1.
  const [isLoggedIn, setIsLoggedIn] = useState(true);
  // Reaches the row of "Order 1" only. The orders themselves don't change with it, so the list
  // gets it as `extraData` too, to know that its rows must be drawn again.
  const [isPointing, setIsPointing] = useState(false);
  // Switches between 3 and 1200, a badge of one digit and one of four.
  const [count, setCount] = useState(3);
  // The indexes from `onTabChange` in the order they came, such as "2 0". They are kept here and
  // not in the tabs, so they outlast a change of form.
  const [changes, setChanges] = useState<number[]>([]);
  const isHeader = form === 'header';
  // With the header form the pages get no value and fall back on their own inset. The other forms
  // ask for none with 0.
  const topInset = isHeader ? undefined : 0;

  // Must list the tabs in the order of the pages below, with the same condition on the history.
  const tabs = [
    { key: 'open', title: 'Open', badge: count },
    ...(isLoggedIn ? [{ key: 'history', title: 'History' }] : []),
    { key: 'trades', title: 'Recent trades' },
  ];
  return (
    <View style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>
        <TabsWithPager
          key={form}
          tabs={tabs}
          initialIndex={1}
          onTabChange={(index) => setChanges([...changes, index])}
          variant={isHeader ? 'header' : 'default'}
          isScrollable={form === 'scrolling'}
          withBorderBottom={!isHeader}
          leftComponent={<Icon name="block" size={24} />}
          rightComponent={isHeader ? undefined : <Icon name="settings" size={20} />}
        >
          <LegendList
            data={orders}
            keyExtractor={(name) => name}
            renderItem={({ item }) => (
              <OrderRow key={item} name={item} isPointedAt={isPointing && item === 'Order 1'} />
            )}
            extraData={isPointing}
            topInset={topInset}
          />
          {isLoggedIn && (
            <ScrollView topInset={topInset}>
              {orders.map((name) => (
                <Typography key={name} style={{ padding: 16 }}>
                  {name} was filled
                </Typography>
              ))}
            </ScrollView>
          )}
          <ScrollView topInset={topInset}>
            <Typography style={{ padding: 16 }}>Nobody traded</Typography>
          </ScrollView>
        </TabsWithPager>
      </View>
      <View style={{ padding: 16, gap: 12, backgroundColor: darkGray[60] }}>
        <PillToggle
          options={forms}
          value={form}
          onChange={setForm}
          containerStyle={{ backgroundColor: darkGray[20] }}
        />
        <HStack space={1} style={{ flexWrap: 'wrap' }}>
          <Button small onPress={() => setIsLoggedIn(!isLoggedIn)}>
            {isLoggedIn ? 'Log out' : 'Log in'}
          </Button>
          <Button small onPress={() => setCount(count === 3 ? 1200 : 3)}>
            Another count
          </Button>
          <Button small onPress={() => setIsPointing(!isPointing)}>
            Point
          </Button>
          <Typography testID="changes">{changes.join(' ')}</Typography>
        </HStack>
      </View>
    </View>
  );
}
