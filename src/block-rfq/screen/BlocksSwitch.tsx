import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { t } from '../../i18n/translate';
import { BlockRFQHeaderRight } from './BlockRFQHeaderRight';

const PAGES = ['blockRfq', 'brokerage'] as const;
export type BlocksPage = (typeof PAGES)[number];

type Props = { page: BlocksPage; onChange: (page: BlocksPage) => void };

/** Switches the Blocks tab between Block RFQs and the brokers' trades. */
export function BlocksSwitch({ page, onChange }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <HStack justifyContent="space-between" style={[styles.bar, { marginTop: top }]}>
      <HStack space={2} role="tablist">
        {PAGES.map((one) => (
          <Pressable
            key={one}
            role="tab"
            aria-selected={one === page}
            touchHeight={HEADER_HEIGHT}
            onPress={() => onChange(one)}
            style={one !== page && styles.other}
            testID={`blocks-${one}`}
          >
            <Typography variant="h6">{t(`BlocksScreen.${one}`)}</Typography>
          </Pressable>
        ))}
      </HStack>
      {page === 'blockRfq' && <BlockRFQHeaderRight />}
    </HStack>
  );
}

const styles = StyleSheet.create({
  bar: { height: HEADER_HEIGHT, paddingHorizontal: 12 },
  other: { opacity: 0.5 },
});
