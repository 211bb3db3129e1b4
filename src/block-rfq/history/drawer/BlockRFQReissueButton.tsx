import type { StyleProp, ViewStyle } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { DelayedButton } from '../../../design-system/buttons/DelayedButton';
import { t } from '../../../i18n/translate';
import { reissueRfq } from '../../../model/block-rfq/reissueRfq';
import { Screens, useAppNavigation } from '../../../navigation/routes';

/**
 * Opens the create screen with the same RFQ. The button ignores early presses, as it appears where the user has just
 * confirmed a trade.
 */
export function BlockRFQReissueButton({ blockRfq, style }: { blockRfq: BlockRfqRecord; style?: StyleProp<ViewStyle> }) {
  const navigation = useAppNavigation();
  return (
    <DelayedButton
      small
      variant="secondary"
      onPress={() => navigation.navigate(Screens.CreateBlockRFQScreen, reissueRfq(blockRfq))}
      style={style}
      testID="reissue-rfq"
    >
      {t('BlockRFQHistoryDrawerFooter.reissue')}
    </DelayedButton>
  );
}
