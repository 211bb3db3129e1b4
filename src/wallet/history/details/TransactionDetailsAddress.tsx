/*
 * Shows an address, which may be undefined, in an address box with a translated label.
 */
import { t } from '../../../i18n/translate';
import { AddressBox } from '../../AddressBox';

export const TransactionDetailsAddress = ({ depositAddress }: { depositAddress: string | undefined }) => (
  <AddressBox label={t('TransactionDetailsAddress.address')} address={depositAddress} />
);
