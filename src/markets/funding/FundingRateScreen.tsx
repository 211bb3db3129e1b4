/*
 * Puts the funding rate chart in a scrollable column and passes the route's parameters on as
 * props, where they set the first currency and instrument.
 */
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Screen } from '../../design-system/screen/Screen';
import { type Screens, useAppRoute } from '../../navigation/routes';
import { FundingRateChart } from './FundingRateChart';

export function FundingRateScreen() {
  const { params } = useAppRoute<typeof Screens.FundingRate>();
  return (
    <Screen>
      <ScrollView>
        <Column>
          <FundingRateChart {...params} />
        </Column>
      </ScrollView>
    </Screen>
  );
}
