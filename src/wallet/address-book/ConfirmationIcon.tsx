import { Icon } from '../../design-system/press/Icon';
import { theme } from '../../design-system/theme/theme';

/** A dot on the letter: withdrawals to the address need a confirmation by e-mail. */
export const ConfirmationIcon = ({ isRequired }: { isRequired: boolean }) => (
  <Icon
    name={isRequired ? 'emailWithDot' : 'email'}
    size={12}
    color={isRequired ? theme.color.attention[200] : theme.color.lightGray[80]}
  />
);
