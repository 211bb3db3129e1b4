/*
 * Sends the sender details of a deposit to the exchange and closes the form on success. When a
 * request fails after it may have reached the exchange, the deposit is looked up again, and its
 * status decides whether the declaration counts as accepted. This check runs inside the request
 * given to `send`, so a recovered declaration takes the same path as a normal one: toast, then
 * back.
 */
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { isNotSentError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { DepositOriginator, DepositRecord } from '../../api-client/types/wallet';
import { claimReport } from '../../errors/failureReports';
import { t } from '../../i18n/translate';
import { useAppNavigation } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { useToast } from '../../store/toasts/useToast';
import { mapDepositStateToStatus } from '../depositStatus';
import { depositKey } from '../history/useDepositHistory';
import { useWalletRequest } from '../useWalletRequest';
import type { AddressFormState } from './form/useAddAddress';

/**
 * Builds one of three shapes. `isPersonal` wins over the other fields, so names or a company left
 * in the form are not sent with it. The `address` here is the beneficiary address from the form,
 * not the deposit address.
 */
function originatorOf(form: AddressFormState): DepositOriginator {
  const { isPersonal, isIndividual, firstName, lastName, companyName, beneficiaryAddress: address } = form;
  if (isPersonal) return { is_personal: true };
  return isIndividual
    ? { first_name: firstName, last_name: lastName, address }
    : { company_name: companyName, address };
}

const PAGE_SIZE = 20;

/** Whether the exchange has accepted a sender. It also stops asking when it returns the deposit. */
async function isSenderAccepted(client: ZolvantClient, deposit: DepositRecord): Promise<boolean> {
  const key = depositKey(deposit);
  // Pages until the deposit turns up or a page is empty. The offset grows by the rows received,
  // not by `PAGE_SIZE`: after pages of 20 and 7 rows, the next request starts at 27, and an empty
  // answer gives false.
  for (let offset = 0; ; ) {
    const { data } = await client.getDeposits({ currency: deposit.currency, count: PAGE_SIZE, offset });
    const found = data.find((row) => depositKey(row) === key);
    if (found) {
      // The first match settles the answer: a deposit with another status is not accepted, and no
      // further page is read.
      const status = mapDepositStateToStatus({ depositState: found.state, clearanceState: found.clearance_state });
      return status === 'processing' || status === 'completed';
    }
    if (data.length === 0) return false;
    offset += data.length;
  }
}

/** Tells the exchange who sent a deposit, then leaves the screen. */
export function useDeclareOriginator(deposit: DepositRecord) {
  const { currency, address, transaction_id } = deposit;
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const user_id = useAppSelector(userIdSelector);
  const { send, isSending } = useWalletRequest('declareOriginator');

  const declareOriginator = async (form: AddressFormState) => {
    const deposit_id = { currency, address, tx_hash: transaction_id, user_id };
    const { status } = await send({
      request: async (params: Parameters<typeof client.setClearanceOriginator>[0]) => {
        try {
          return await client.setClearanceOriginator(params);
        } catch (error) {
          // A request that was never sent can't have been accepted, so there is nothing to look
          // up.
          if (isNotSentError(error)) throw error;
          void claimReport(error);
          // The answer may have got lost, now or after an earlier press, which makes the exchange refuse another one
          if (await isSenderAccepted(client, deposit).catch(() => false)) return 'ok';
          // The caller gets the error of the declaration itself. A lookup that fails counts as
          // "not accepted" and doesn't replace it.
          throw error;
        }
      },
      params: { deposit_id, originator: originatorOf(form) },
      // Nothing to reload here: the deposit screens do so when they get the focus
      reload: async () => {},
    });
    // The form stays open after a failure, so the user can try again.
    if (status !== 'done') return;
    showToast({ variant: 'success', bottomText: t('DepositMissingInfoDrawer.depositAddressUpdated') });
    // The user may have left during the request, and going back would then close a different
    // screen.
    if (navigation.isFocused()) navigation.goBack();
  };

  return { declareOriginator, isDeclaring: isSending };
}
