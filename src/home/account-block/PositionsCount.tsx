import { CardButton } from '../../design-system/buttons/CardButton';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { positionsSelector } from '../../store/selectors/userSelectors';

export function PositionsCount({ onPress }: { onPress: () => void }) {
  const count = useAppSelector(
    (state) =>
      Object.values(positionsSelector(state)).filter(({ kind }) => kind === 'future' || kind === 'option').length,
  );
  return (
    <CardButton count={String(count)} label={t('PositionsCount.positions')} onPress={onPress} testID="PositionsCount" />
  );
}
