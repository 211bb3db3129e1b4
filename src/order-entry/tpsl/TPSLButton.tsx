/*
 * Shows a toggle button that opens one of two sheets, the warning or the form. A press looks up
 * the current user in the saved list of confirmed ids to pick the sheet, and confirming the
 * warning adds the id and swaps it for the form. One state value names the open sheet, so the two
 * can't be open together. The button looks active while either order is switched on, even with
 * both sheets closed.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSetting } from '../../config/useSetting';
import { ToggleButton } from '../../design-system/buttons/ToggleButton';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import type { TPSLFormProps } from './TPSLForm';
import { TPSLFormDrawer } from './TPSLFormDrawer';
import { TPSLWarning } from './TPSLWarning';

/** Opens the form for take profit and stop loss. Users have to accept a warning first, once. */
export function TPSLButton(props: Omit<TPSLFormProps, 'onDismiss'>) {
  // Ids are saved and looked up as text: `includes` compares strictly, so the number 7 wouldn't
  // match "7".
  const userId = String(useAppSelector(userIdSelector));
  const [confirmedIds, saveConfirmedIds] = useSetting('tpslWarningConfirmedUserIds');
  const [openSheet, setOpenSheet] = useState<'warning' | 'form' | null>(null);
  const button = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.TPSL_BUTTON, view: button });
  const close = () => setOpenSheet(null);

  return (
    <View ref={button} collapsable={false} style={styles.button}>
      <ToggleButton
        label="TP/SL"
        icon="addCircle"
        isActive={props.takeProfit.fields.isActive || props.stopLoss.fields.isActive}
        onPress={() => setOpenSheet(confirmedIds.includes(userId) ? 'form' : 'warning')}
        testID="orderForm.tpsl"
      />
      <TPSLWarning
        isOpen={openSheet === 'warning'}
        onDismiss={close}
        onConfirm={() => {
          // Keeps the ids that are already there, or other users of these settings would be warned
          // again.
          saveConfirmedIds([...confirmedIds, userId]);
          setOpenSheet('form');
        }}
      />
      <TPSLFormDrawer isOpen={openSheet === 'form'} onDismiss={close} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ button: { flexGrow: 1, flexShrink: 1, minWidth: 0 } });
