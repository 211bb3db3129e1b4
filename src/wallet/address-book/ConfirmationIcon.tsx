import { Icon } from '../../design-system/press/Icon';
import { theme } from '../../design-system/theme/theme';

/** An envelope, with a dot if withdrawals to the address must be confirmed by e-mail. */
export const ConfirmationIcon = ({ isRequired }: { isRequired: boolean }) => (
  <Icon
    name={isRequired ? 'emailWithDot' : 'email'}
    size={12}
    color={isRequired ? theme.color.attention[200] : theme.color.lightGray[80]}
  />
);
