import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { Button, type ButtonProps } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useToast } from '../../store/toasts/useToast';
import { COOLDOWN_MS, subaccountActions } from './subaccountActions';

type AddNewSubaccountProps = Omit<ButtonProps, 'onPress' | 'isDisabled' | 'children'> & {
  /** Reloads the accounts */
  initSubaccounts: () => Promise<unknown>;
};

export function AddNewSubaccount({ initSubaccounts, ...props }: AddNewSubaccountProps) {
  const client = useZolvantClient();
  const { act } = useActions();
  const { showToast } = useToast();
  const isAdding = useIsUnderWay(subaccountActions.add);

  const add = async () => {
    const { status } = await act({
      key: subaccountActions.add,
      cooldownMs: COOLDOWN_MS,
      request: () => client.createSubaccount(),
      params: {},
      reload: initSubaccounts,
    });
    if (status !== 'done') return;
    showToast({ variant: 'system', bottomText: t('SubaccountsScreen.created') });
    await initSubaccounts();
  };

  return (
    <Button
      variant="secondary"
      icon="plus"
      testID="add-subaccount"
      {...props}
      isDisabled={isAdding}
      onPress={() => void add()}
    >
      {t('SubaccountsScreen.add')}
    </Button>
  );
}
