import { useEffect, useRef } from 'react';
import { errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { useIsUserLive } from '../../session/useIsUserLive';
import { useToast } from '../../store/toasts/useToast';
import { useWalletRequest } from '../useWalletRequest';
import { toChecksumAddress } from './toChecksumAddress';

const WITH_CHECKSUM = ['ETH', 'USDC', 'MATIC', 'STETH'];

function explainRefusal(error: unknown): string | undefined {
  if (!isZolvantError(error)) return undefined;
  if (error.code === 11093) return t('commonScreen.error.11093');
  if (error.code === 11095 && errorReason(error) === 'unverified') return t('commonScreen.error.11095.unverified');
  return undefined;
}

/** The user's deposit address for a currency, loaded whenever the screen gets the focus. */
export function useDepositAddress(currency: string) {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const { send, isSending } = useWalletRequest('createDepositAddress');
  const isLive = useIsUserLive();
  const {
    value,
    status,
    reload: getAddress,
    change,
  } = useLoaded(
    async (client) => ({ address: (await client.getCurrentDepositAddress({ currency }))?.address ?? '' }),
    [currency],
    { failure: 'The deposit address was not loaded', isPrivate: true },
  );
  const shown = useRef(currency);
  useEffect(() => {
    shown.current = currency;
  }, [currency]);

  useIsomorphicEffect(() => {
    // Also after a reconnect, since the answer may have got lost
    if (isLive) void getAddress();
  }, [isLive, getAddress]);

  const getNewAddress = async () => {
    const outcome = await send({
      request: client.createDepositAddress,
      params: { currency },
      reload: getAddress,
      explainRefusal: (error) => {
        const bottomText = explainRefusal(error);
        return bottomText && { variant: 'system', topText: t('common.systemNotification'), bottomText };
      },
    });
    // If the user has switched to another currency, the toast would seem to be about that one
    if (outcome.status !== 'done' || shown.current !== currency) return;
    change(() => outcome.answer);
    showToast({
      variant: 'system',
      topText: 'System Notification',
      bottomText: t('accountScreen.deposit.addressCreated'),
    });
  };

  const address = value?.address ?? '';
  return {
    depositAddress: WITH_CHECKSUM.includes(currency) ? toChecksumAddress(address) : address,
    status,
    /** Whether the exchange has confirmed that there is no address yet. */
    hasNone: value?.address === '',
    getAddress,
    getNewAddress,
    isCreating: isSending,
  };
}
