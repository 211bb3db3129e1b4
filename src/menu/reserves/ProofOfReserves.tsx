/*
 * Puts the explanations, the two tables and the user's verification card on one screen. Three
 * hooks load the data, and the snapshots also feed useTotalClientLiability, which combines them
 * with the reserves. A first load and a manual refresh both replace the content with a loader.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRefreshButton } from '../../design-system/header/useRefreshButton';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { VStack } from '../../design-system/layout/VStack';
import { Screen } from '../../design-system/screen/Screen';
import { DelayedLoader } from '../../design-system/status/DelayedLoader';
import { joinLoads } from '../../store/LoadStatus';
import { DontTrustInfo, LiabilityInfo, ReservesInfo } from './explanations';
import { LiabilityOnChainTable } from './LiabilityOnChainTable';
import { LiabilitySnapshotTable } from './LiabilitySnapshotTable';
import { useProofOfReservesAccountData } from './useProofOfReservesAccountData';
import { useSnapshots } from './useSnapshots';
import { useTotalClientLiability } from './useTotalClientLiability';
import { VerifyCard } from './VerifyCard';

/** Shows that the exchange's reserves cover its liabilities to clients. */
export function ProofOfReserves() {
  // Undefined as long as no subaccount has the user's id; the card is then left out and the rest
  // still shows.
  const { accountData, getAccountData } = useProofOfReservesAccountData();
  const { snapshots, fetchSnapshots, status } = useSnapshots();
  const { totalClientLiability, getTotalClientLiability, status: liabilityStatus } = useTotalClientLiability(snapshots);
  const [isRefreshing, setIsRefreshing] = useState(false);

  // The flag covers the whole refresh, including the account data, whose loading has no status
  // here.
  useRefreshButton(async () => {
    setIsRefreshing(true);
    // The loads can run side by side because the liabilities are derived from the snapshots during
    // rendering, not while loading.
    await Promise.all([fetchSnapshots(), getTotalClientLiability(), getAccountData()]);
    setIsRefreshing(false);
  }, isRefreshing);

  // Other statuses, such as a failure, let the screen through, and the tables pass them on to
  // their empty state. The second table depends on both loads and so gets the joined status.
  const isLoading = [status, liabilityStatus].includes('loading');
  if (isLoading || isRefreshing) {
    return (
      <Screen>
        <VStack alignItems="center" justifyContent="center" flexGrow={1}>
          <DelayedLoader />
        </VStack>
      </Screen>
    );
  }
  return (
    <Screen>
      <ScrollView>
        <VStack space={3} style={styles.content}>
          <ReservesInfo />
          <LiabilitySnapshotTable snapshots={snapshots} status={status} />
          <LiabilityInfo />
          <LiabilityOnChainTable data={totalClientLiability} status={joinLoads(status, liabilityStatus)} />
          <DontTrustInfo />
          {accountData && <VerifyCard accountData={accountData} />}
        </VStack>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
