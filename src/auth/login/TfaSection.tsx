/*
 * Renders the switch for the second factor, the choice between passkey and code, and the field for
 * the code. It holds no state: values come in as props, and each change goes back through a
 * callback to the owner. Typing and pasting share one callback, so the owner can't tell them
 * apart.
 */
import { StyleSheet } from 'react-native';
import { Switch } from '../../design-system/buttons/Switch';
import { Input } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { InputElementPaste } from '../../design-system/inputs/InputElementPaste';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { PillToggle, type PillToggleOption } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import type { TfaMethod } from '../types';

interface TfaSectionProps {
  /**
   * With null the toggle shows the passkey as selected, but nothing is reported to the owner until
   * the user picks a method.
   */
  tfaMethod: TfaMethod | null;
  onTfaMethodChange: (method: TfaMethod) => void;
  /**
   * Stays with the owner while the field is hidden, so a code typed before switching to the
   * passkey is there again on switching back.
   */
  tfaCode: string;
  changeTfaCode: (code: string) => void;
  isTfaEnabled: boolean;
  /** Called whenever the user toggles the switch */
  onIsTfaEnabledChange: () => void;
}

/**
 * Ties the code field to its accessory view; both must use the same id.
 */
const ACCESSORY_ID = 'loginForm.tfa';

/**
 * Built on each render rather than once at module level, so that the labels follow the current
 * language.
 */
const getTfaMethodToggleItems = (): PillToggleOption<TfaMethod>[] => [
  { key: 'passkey', label: t('loginModal.tfaMethod.passkey') },
  { key: 'otp', label: t('loginModal.tfaMethod.tfaCode') },
];

/** Whether the account has a second factor, and which kind the user logs in with. */
export function TfaSection({
  tfaMethod,
  onTfaMethodChange,
  tfaCode,
  changeTfaCode,
  isTfaEnabled,
  onIsTfaEnabledChange,
}: TfaSectionProps) {
  // The toggle is always visible but disabled while the switch is off. The code field needs both
  // the switch and the method "otp": with the switch on and the passkey chosen, there is nothing
  // to type.
  return (
    <VStack style={styles.box}>
      <HStack space={1} justifyContent="space-between">
        <HStack space={0.5} style={styles.enabling}>
          <Switch
            value={isTfaEnabled}
            onValueChange={onIsTfaEnabledChange}
            aria-label={t('loginModal.switch.tfa')}
            testID="LoginModal.switch.tfa"
          />
          <Typography variant="h6SemiBold">{t('loginModal.switch.tfa')}</Typography>
        </HStack>
        <PillToggle
          options={getTfaMethodToggleItems()}
          value={tfaMethod ?? 'passkey'}
          onChange={onTfaMethodChange}
          disabled={!isTfaEnabled}
          fitToContent
          height={28}
          labelVariant="body4Bold"
          labelStyle={styles.methodLabel}
          containerStyle={styles.methods}
        />
      </HStack>
      {isTfaEnabled && tfaMethod === 'otp' && (
        <VStack style={styles.code}>
          <Input
            label={t('loginModal.formLabel.tfa')}
            value={tfaCode}
            onChangeText={changeTfaCode}
            keyboardType="numeric"
            autoComplete="one-time-code"
            testID="LoginModal.input.tfa"
            inputAccessoryViewID={ACCESSORY_ID}
            rightElement={<InputElementPaste onPaste={changeTfaCode} testID="LoginModal.input.pasteButton" />}
          />
          <InputAccessoryView id={ACCESSORY_ID} infoText={t('loginModal.formLabel.tfa')} actionText="Done" />
        </VStack>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  box: {
    padding: 12,
    borderWidth: 1,
    borderColor: theme.color.darkGray[60],
    borderRadius: 12,
    backgroundColor: theme.color.darkGray[100],
  },
  enabling: { left: -10, maxHeight: 20 },
  methods: { backgroundColor: theme.color.darkGray[20] },
  methodLabel: { marginHorizontal: 6 },
  code: { marginVertical: 12 },
});
