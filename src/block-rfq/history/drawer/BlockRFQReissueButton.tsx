import type { StyleProp, ViewStyle } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { Button } from '../../../design-system/buttons/Button';
import { t } from '../../../i18n/translate';
import { reissueRfq } from '../../../model/block-rfq/reissueRfq';
import { useReopenRfq } from '../../create/useReopenRfq';

/** Takes the RFQ to the create screen, to ask for it again. */
export function BlockRFQReissueButton({ blockRfq, style }: { blockRfq: BlockRfqRecord; style?: StyleProp<ViewStyle> }) {
  const reopen = useReopenRfq();
  return (
    <Button small variant="secondary" onPress={() => reopen(reissueRfq(blockRfq))} style={style} testID="reissue-rfq">
      {t('BlockRFQHistoryDrawerFooter.reissue')}
    </Button>
  );
}
