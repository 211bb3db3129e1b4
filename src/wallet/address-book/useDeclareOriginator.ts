import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { DepositOriginator, DepositRecord } from '../../api-client/types/wallet';
import { t } from '../../i18n/translate';
import { useAppNavigation } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { useToast } from '../../store/toasts/useToast';
import { useWalletRequest } from '../useWalletRequest';
import type { AddressFormState } from './form/useAddAddress';

function originatorOf(form: AddressFormState): DepositOriginator {
  const { isPersonal, isIndividual, firstName, lastName, companyName, beneficiaryAddress: address } = form;
  if (isPersonal) return { is_personal: true };
  return isIndividual
    ? { first_name: firstName, last_name: lastName, address }
    : { company_name: companyName, address };
}

/** Tells the exchange who sent a deposit, then leaves the screen. */
export function useDeclareOriginator({ currency, address, transaction_id }: DepositRecord) {
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const user_id = useAppSelector(userIdSelector);
  const { send, isSending } = useWalletRequest('declareOriginator');

  const declareOriginator = async (form: AddressFormState) => {
    const deposit_id = { currency, address, tx_hash: transaction_id, user_id };
    const { status } = await send({
      request: client.setClearanceOriginator,
      params: { deposit_id, originator: originatorOf(form) },
      // Nothing to reload here: the deposit screens do so when they get the focus
      reload: async () => {},
    });
    if (status !== 'done') return;
    showToast({ variant: 'success', bottomText: t('DepositMissingInfoDrawer.depositAddressUpdated') });
    if (navigation.isFocused()) navigation.goBack();
  };

  return { declareOriginator, isDeclaring: isSending };
}
