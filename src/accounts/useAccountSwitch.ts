import { useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager';
import { IS_SWITCHING_FROM_MAIN_ACCOUNT } from '../api-client/storage/storageKeys';
import { useSafeAsyncCallback } from '../design-system/press/useSafeAsyncCallback';
import { t } from '../i18n/translate';
import { useAppSelector } from '../store/hooks';
import { accountTypeSelector, userIdSelector } from '../store/selectors/userSelectors';
import { useToast } from '../store/toasts/useToast';

type AccountSwitch = {
  /** Resolves to true if the app is about to restart. Otherwise the user has seen an error and may try again. */
  switchTo: (accountId: number) => Promise<boolean | undefined>;
  /** True until the other account has loaded or the switch has failed. */
  isSwitching: boolean;
};

/** Switches to another of the user's own accounts. */
export function useAccountSwitch(): AccountSwitch {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const userId = useAppSelector(userIdSelector);
  const [leftId, setLeftId] = useState<number>();

  const [switchTo] = useSafeAsyncCallback(async (accountId: number) => {
    setLeftId(userId);
    if (MMKVStorage.hasRoom(true)) {
      const login = mobileSessionsManager.getSessionInfoAndData(client.mainConnection.sessionName)?.info;
      if (isMain || login?.isSwitchingFromMainAccount) MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'true');
      // The other account replaces this one as soon as its data arrive
      if (await client.loginToSubaccount({ accountId })) return true;
    }
    setLeftId(undefined);
    showToast({ variant: 'error', bottomText: t('commonScreen.error.notCarriedOut') });
    return false;
  });

  return { switchTo, isSwitching: leftId === userId };
}
