/*
 * Lists the liability snapshots and lets the user share the file behind each one. A press on a
 * row's button runs onDownload in the table, which marks the currency as downloading, waits for
 * the file and clears the mark. That one piece of state drives all rows: the matching row shows a
 * spinner and the others have their buttons disabled.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { describeError } from '../../api-client/connection/apiErrors';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { dayjs } from '../../platform/dates/dayjs';
import { isPageAddress } from '../../platform/links/links';
import { shareDownload } from '../../platform/sharing/shareDownload';
import type { LoadStatus } from '../../store/LoadStatus';
import type { LiabilitySnapshotRecord } from './useSnapshots';

const grey = theme.color.lightGray[200];

/**
 * Handles its own failures and reports them in the console, so the caller can await it without a
 * catch and go on afterwards.
 */
async function download({ url, seed, currency }: LiabilitySnapshotRecord) {
  try {
    // The address comes from the service's answer, so it is checked before anything is fetched.
    // The error goes to the catch below, like that of a failed download.
    if (!isPageAddress(url)) throw new Error('The snapshot has no address of a file');
    // A seed of 2025-03-02 09:05:07 for btc gives 2025-03-02 09_05_07-BTC.json. Underscores
    // replace the colons, which some file systems do not allow in names.
    await shareDownload(url, `${dayjs(seed).format('YYYY-MM-DD HH_mm_ss')}-${currency.toUpperCase()}.json`);
  } catch (error) {
    console.error('A snapshot of the reserves was not shared:', describeError(error));
  }
}

/**
 * Currencies must be distinct: they are the keys of the rows and also tell which row is
 * downloading.
 */
type TableProps = { snapshots: readonly LiabilitySnapshotRecord[]; status: LoadStatus };

export function LiabilitySnapshotTable({ snapshots, status }: TableProps) {
  /** The currency whose file is being downloaded; one at a time */
  const [downloading, setDownloading] = useState<string>();
  return (
    <VStack space={1}>
      <Typography variant="h6">{t('LiabilitySnapshotTable.title')}</Typography>
      <VStack>
        <LiabilitySnapshotTableHeader />
        {snapshots.map((snapshot) => (
          <LiabilitySnapshotTableItem
            key={snapshot.currency}
            item={snapshot}
            isDownloading={downloading === snapshot.currency}
            isDisabled={downloading !== undefined}
            onDownload={async () => {
              // Set before the wait, so that the buttons are disabled while the file is on its
              // way.
              setDownloading(snapshot.currency);
              await download(snapshot);
              // Reached after a failed download as well, because download catches the error.
              // Otherwise the buttons would stay disabled.
              setDownloading(undefined);
            }}
          />
        ))}
        {!snapshots.length && <NoMatchingResult style={styles.empty} status={status} />}
      </VStack>
    </VStack>
  );
}

/**
 * Uses the same column styles as the rows, so widths must be changed in the shared styles and not
 * here.
 */
const LiabilitySnapshotTableHeader = () => (
  <HStack space={1} style={styles.row}>
    <Typography variant="body3" color={grey} style={styles.currency}>
      {t('LiabilitySnapshotTable.currency')}
    </Typography>
    <Typography variant="body3" color={grey} style={styles.seed}>
      {t('LiabilitySnapshotTable.seed')}
    </Typography>
    <View style={[styles.currency, styles.download]}>
      <Typography variant="body3" color={grey} numberOfLines={1} style={styles.downloadTitle}>
        {t('LiabilitySnapshotTable.download')}
      </Typography>
    </View>
  </HStack>
);

type ItemProps = {
  item: LiabilitySnapshotRecord;
  /**
   * Puts a spinner in place of this row's button.
   */
  isDownloading: boolean;
  /**
   * True for every row during a download, including the one that shows the spinner.
   */
  isDisabled: boolean;
  onDownload: () => void;
};

/**
 * The currency is put in upper case for display, for the label and for the test id, since
 * snapshots may carry it in either case.
 */
const LiabilitySnapshotTableItem = ({ item, isDownloading, isDisabled, onDownload }: ItemProps) => (
  <HStack space={1} style={styles.row} testID="snapshot">
    <Typography variant="body1Bold" style={styles.currency}>
      {item.currency.toUpperCase()}
    </Typography>
    <Typography style={styles.seed}>{item.seed}</Typography>
    <View style={[styles.currency, styles.download]}>
      {isDownloading ? (
        <ActivityIndicator size="small" color={theme.color.primary[200]} style={styles.spinner} />
      ) : (
        <Pressable
          role="button"
          aria-label={`${t('LiabilitySnapshotTable.download')} ${item.currency.toUpperCase()}`}
          biggerHitbox
          touchHeight={40}
          disabled={isDisabled}
          onPress={onDownload}
          testID={`download-${item.currency.toUpperCase()}`}
        >
          <Icon name="download" size={20} color={isDisabled ? grey : theme.color.primary[200]} />
        </Pressable>
      )}
    </View>
  </HStack>
);

/**
 * The columns share the width 1 to 2 to 1, as the download column also takes the currency style.
 * The spinner's box is 20 by 20 to match the icon it replaces.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 10, borderBottomWidth: 1, borderBottomColor: theme.color.darkGray[40] },
  currency: { flex: 1 },
  seed: { flex: 2 },
  // Long titles extend over the column to their left, whose title is short
  downloadTitle: { marginLeft: -40 },
  download: { alignItems: 'flex-end' },
  spinner: { width: 20, height: 20, transform: [{ scale: 0.8 }], overflow: 'hidden' },
  empty: { paddingVertical: 16 },
});
