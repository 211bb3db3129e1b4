import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRefreshButton } from '../../design-system/header/useRefreshButton';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { VStack } from '../../design-system/layout/VStack';
import { Screen } from '../../design-system/screen/Screen';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { DontTrustInfo, LiabilityInfo, ReservesInfo } from './explanations';
import { LiabilityOnChainTable } from './LiabilityOnChainTable';
import { LiabilitySnapshotTable } from './LiabilitySnapshotTable';
import { useProofOfReservesAccountData } from './useProofOfReservesAccountData';
import { useSnapshots } from './useSnapshots';
import { useTotalClientLiability } from './useTotalClientLiability';
import { VerifyCard } from './VerifyCard';

/** That the exchange holds what it owes its clients. */
export function ProofOfReserves() {
  const { accountData, getAccountData } = useProofOfReservesAccountData();
  const { snapshots, fetchSnapshots, ...snapshotLoad } = useSnapshots();
  const { totalClientLiability, getTotalClientLiability, ...liabilityLoad } = useTotalClientLiability(snapshots);
  const [isRefreshing, setIsRefreshing] = useState(false);

  useRefreshButton(async () => {
    setIsRefreshing(true);
    await Promise.all([fetchSnapshots(), getTotalClientLiability(), getAccountData()]);
    setIsRefreshing(false);
  }, isRefreshing);

  if (snapshotLoad.isLoading || liabilityLoad.isLoading || isRefreshing) {
    return (
      <Screen>
        <VStack alignItems="center" justifyContent="center" flexGrow={1}>
          <ZolvantLoader />
        </VStack>
      </Screen>
    );
  }
  return (
    <Screen>
      <ScrollView>
        <VStack space={3} style={styles.content}>
          <ReservesInfo />
          <LiabilitySnapshotTable snapshots={snapshots} hasFailed={!!snapshotLoad.error} />
          <LiabilityInfo />
          <LiabilityOnChainTable
            data={totalClientLiability}
            hasFailed={!!(snapshotLoad.error || liabilityLoad.error)}
          />
          <DontTrustInfo />
          {accountData && <VerifyCard accountData={accountData} />}
        </VStack>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
