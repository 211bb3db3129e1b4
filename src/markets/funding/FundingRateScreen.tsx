import { StyleSheet } from 'react-native';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { type Screens, useAppRoute } from '../../navigation/routes';
import { FundingRateChart } from './FundingRateChart';

export function FundingRateScreen() {
  const { params } = useAppRoute<typeof Screens.FundingRate>();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <FundingRateChart {...params} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
