import { StyleSheet } from 'react-native';
import { CheckboxRow } from '../../design-system/buttons/CheckboxRow';
import { Typography } from '../../design-system/text/Typography';

interface ConsentCheckboxProps {
  children: string;
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  /** True until the text to consent to has loaded, and while the consent is being sent. */
  isDisabled?: boolean;
  testID: string;
}

export const ConsentCheckbox = ({ children, isChecked, onChange, ...props }: ConsentCheckboxProps) => (
  <CheckboxRow {...props} isChecked={isChecked} onPress={() => onChange(!isChecked)} style={styles.row}>
    <Typography style={styles.text}>{children}</Typography>
  </CheckboxRow>
);

const styles = StyleSheet.create({ row: { alignItems: 'flex-start', gap: 12 }, text: { flexShrink: 1 } });
