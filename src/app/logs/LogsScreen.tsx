/*
 * Lists the entries of the module-level `logs` array, which `logger` fills outside React's state.
 * Pushing to it renders nothing, so both buttons end in `refresh`, whose only job is to force a
 * render that reads the array again.
 */
import { FlashList } from '@shopify/flash-list';
import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Screen } from '../../design-system/screen/Screen';
import { LogItem } from './LogItem';
import { logs } from './logger';

/** The client's log, for developers. New lines only show after a refresh. */
export function LogsScreen() {
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  const clear = () => {
    // Emptied in place, because `logger` keeps pushing to this same array.
    logs.length = 0;
    refresh();
  };

  // Positions are taken before reversing, so an entry keeps its key as others arrive: three
  // entries have the keys 2, 1, 0, and a fourth goes on top as 3. `map` makes the copy that
  // `reverse` changes.
  const newestFirst = logs.map((entry, position) => ({ ...entry, position })).reverse();
  return (
    <Screen>
      <SafeAreaView style={styles.screen}>
        <HStack space={1} style={styles.buttons}>
          <Button variant="secondary" onPress={refresh}>
            Refresh
          </Button>
          <Button variant="secondary" onPress={clear}>
            Clear
          </Button>
        </HStack>
        <FlashList
          data={newestFirst}
          keyExtractor={({ position }) => String(position)}
          renderItem={({ item: { date, message } }) => <LogItem date={date} message={message} />}
        />
      </SafeAreaView>
    </Screen>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, paddingHorizontal: 12 }, buttons: { paddingVertical: 8 } });
