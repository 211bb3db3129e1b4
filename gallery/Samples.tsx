import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScrollView } from '../src/design-system/layout/ScrollView';
import { VStack } from '../src/design-system/layout/VStack';
import { Typography } from '../src/design-system/text/Typography';
import { theme } from '../src/design-system/theme/theme';

/** The frame of a page that scrolls. */
export function Samples({ children }: { children: ReactNode }) {
  return (
    <ScrollView topInset={2} bottomInset={2} contentContainerStyle={{ paddingHorizontal: 16, gap: 24 }}>
      {children}
    </ScrollView>
  );
}

/** One component's states under its name. */
export function Sample({ title, inRow, children }: { title: string; inRow?: boolean; children: ReactNode }) {
  return (
    <VStack space={1.5}>
      <Typography variant="body4" color={theme.color.lightGray[200]}>
        {title}
      </Typography>
      <View style={inRow ? { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } : { gap: 12 }}>
        {children}
      </View>
    </VStack>
  );
}
