/*
 * Draws the icon and text for adding an address in one shared colour; it has no press handling,
 * which the list's footer supplies by wrapping it.
 */
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

const color = theme.color.primary[200];

export const ListAddAddressItem = () => (
  <HStack space={1}>
    <Icon name="squaredPlus" size={20} color={color} />
    <Typography variant="body1SemiBold" color={color}>
      {t('WithdrawAddressListItem.addAddress')}
    </Typography>
  </HStack>
);
