/*
 * A card button with a history icon and a label; what a press does is up to the caller.
 */
import { CardButton } from '../../design-system/buttons/CardButton';
import { Icon } from '../../design-system/press/Icon';
import { t } from '../../i18n/translate';

export const OrderHistoryCardButton = ({ onPress }: { onPress: () => void }) => (
  <CardButton
    IconComponent={<Icon name="history" size={20} />}
    label={t('OrderHistoryCard.orderHistory')}
    onPress={onPress}
    testID="OrderHistoryCardButton"
  />
);
