/*
 * Shows a web page with options or futures statistics in a tall bottom sheet. The kind is both the
 * choice of page and the open state, so the owner opens the sheet by setting it and closes it by
 * clearing it in onDismiss. The sheet has no handle and ignores drags on its content, which leaves
 * vertical drags to the web page; the header's close button calls onDismiss.
 */
import { StyleSheet, View } from 'react-native';
import { useConfig } from '../../config/ConfigContext';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { WebView } from '../../platform/web-view/WebView';

/**
 * These words are also parts of a translation key and of the page's address, so they can't be
 * renamed on their own. For 'options' the key ends in optionsMetrics and the path in /options.
 */
export type StatisticsKind = 'options' | 'futures';

interface InstrumentKindStatisticsDrawerProps {
  /** The sheet is open while this is set */
  kind: StatisticsKind | undefined;
  onDismiss: () => void;
}

/**
 * Kept outside the component so that the sheet gets the same array on each render instead of a new
 * one.
 */
const SNAP_POINTS = ['93%'];

/** A statistics page of the exchange's web site. */
export function InstrumentKindStatisticsDrawer({ kind, onDismiss }: InstrumentKindStatisticsDrawerProps) {
  const { statisticsUrl } = useConfig();
  // The title and the address need a kind even while the sheet is closed, hence the fallback to
  // futures.
  const title = t(`InstrumentKindStatisticsDrawer.${kind ?? 'futures'}Metrics`);
  return (
    <BottomSheet
      isOpen={kind !== undefined}
      onDismiss={onDismiss}
      aria-label={title}
      snapPoints={SNAP_POINTS}
      handleComponent={null}
      enablePanDownToClose={false}
      enableContentPanningGesture={false}
      withContainer={false}
      backgroundStyle={styles.background}
    >
      <HStack justifyContent="center" style={styles.header}>
        <Typography variant="h6">{title}</Typography>
        <View style={styles.close}>
          <Pressable
            role="button"
            aria-label={t('BottomSheetHeader.close')}
            biggerHitbox
            touchHeight={48}
            onPress={onDismiss}
            testID="close-statistics"
          >
            <Icon name="close" size={16} />
          </Pressable>
        </View>
      </HStack>
      <WebView
        url={`${statisticsUrl}/${kind ?? 'futures'}?noHeader=true`}
        title={title}
        style={styles.page}
        testID="statistics"
      />
    </BottomSheet>
  );
}

/**
 * The close button is positioned absolutely, so it takes no room in the row and the title stays
 * centred across the full width.
 */
const styles = StyleSheet.create({
  background: { backgroundColor: theme.color.darkGray[100] },
  header: { height: 50 },
  close: { position: 'absolute', right: 16 },
  page: { height: '90%' },
});
