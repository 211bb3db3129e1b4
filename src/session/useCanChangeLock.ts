import { useRef } from 'react';
import { readExchangeClock } from '../api-client/client/exchangeClock';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { t } from '../i18n/translate';
import { useActions } from './actions/ActionsContext';
import { useOnLockOrUserChange } from './useOnLockOrUserChange';
import { useReportUnstored } from './useReportUnstored';

/**
 * To be asked before each change of the lock. After a long absence that was hidden by setting the phone's clock back,
 * the app stays open until the exchange has told the time, or for some seconds without a connection. Somebody could
 * take the lock off meanwhile. Resolves to false if the app has locked. Resolves to false with a toast if there is no
 * connection, or if the saved logins can't be read now: their lock must still be there when they can.
 */
export function useCanChangeLock(): () => Promise<boolean> {
  const client = useZolvantClient();
  const { act } = useActions();
  const reportUnstored = useReportUnstored();
  const locks = useRef(0);
  useOnLockOrUserChange(() => void locks.current++);

  return async () => {
    if (!reportUnstored(MMKVStorage.hasSecrets)) return false;
    const before = locks.current;
    const { status } = await act({
      request: () => readExchangeClock(client),
      params: {},
      unansweredText: t('commonScreen.error.notCarriedOut'),
    });
    return status === 'done' && locks.current === before;
  };
}
