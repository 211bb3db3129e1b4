import { CardButton } from '../../design-system/buttons/CardButton';
import { t } from '../../i18n/translate';
import { usePositionsCountByKind } from '../../positions/usePositionsCountByKind';

export function PositionsCount({ onPress }: { onPress: () => void }) {
  const { futuresCount, optionsCount } = usePositionsCountByKind({ currency: 'ALL', expiry: 'ALL' });
  return (
    <CardButton
      count={String(futuresCount + optionsCount)}
      label={t('PositionsCount.positions')}
      onPress={onPress}
      testID="PositionsCount"
    />
  );
}
