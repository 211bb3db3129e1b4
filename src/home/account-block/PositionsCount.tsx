/*
 * Shows the number of open futures and options positions together on a card button, and a dash
 * until that number is known.
 */
import { CardButton } from '../../design-system/buttons/CardButton';
import { t } from '../../i18n/translate';
import { usePositionsCountByKind } from '../../positions/usePositionsCountByKind';
import { useAppSelector } from '../../store/hooks';
import { loadStatusSelector } from '../../store/selectors/userSelectors';

export function PositionsCount({ onPress }: { onPress: () => void }) {
  const { futuresCount, optionsCount } = usePositionsCountByKind({ currency: 'ALL', expiry: 'ALL' });
  // Before the positions have loaded, a sum of 0 would read as an account without positions.
  const isKnown = useAppSelector((state) => loadStatusSelector(state, 'fetchPositions') === 'loaded');
  return (
    <CardButton
      count={isKnown ? String(futuresCount + optionsCount) : '-'}
      label={t('PositionsCount.positions')}
      onPress={onPress}
      testID="PositionsCount"
    />
  );
}
