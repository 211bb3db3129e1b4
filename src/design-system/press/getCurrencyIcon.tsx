import { getCoinLogoByPrefix } from '../../model/currencies/coinLogos';
import { Icon, type IconProps } from './Icon';

/** The logo of a currency or pair, chosen by how its name begins. */
export const getCurrencyIcon = ({ currencyName, ...props }: Omit<IconProps, 'name'> & { currencyName: string }) => (
  <Icon name={getCoinLogoByPrefix(currencyName)} color="none" {...props} />
);
