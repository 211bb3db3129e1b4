/*
 * Shows the top bar above a list that follows the selected tab. Each kind has 60 rows that carry
 * its key, except `spot`, which has none and so shows the text for an empty list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { LegendList } from '../../src/design-system/lists/LegendList';
import { TopBar } from '../../src/design-system/tabs/TopBar';
import { Typography } from '../../src/design-system/text/Typography';

/**
 * Covers a badge of two digits, one of 0, and a disabled tab without any.
 */
const tabs = [
  { key: 'all', name: 'Open Orders', badge: 14 },
  { key: 'spot', name: 'Spot', badge: 0 },
  { key: 'future', name: 'Futures', badge: 9 },
  { key: 'option', name: 'Options', badge: 5 },
  { key: 'combo', name: 'Combos', disabled: true },
];

export function Page() {
  const [kind, setKind] = useState('all');
  return (
    <View style={{ flex: 1 }}>
      <TopBar tabs={tabs} selected={kind} onChange={setKind} />
      <LegendList
        data={kind === 'spot' ? [] : Array.from({ length: 60 }, (_, index) => `${kind} ${index + 1}`)}
        renderItem={({ item }) => <Typography style={{ padding: 16 }}>{item}</Typography>}
        emptyListText="No open orders"
      />
    </View>
  );
}
