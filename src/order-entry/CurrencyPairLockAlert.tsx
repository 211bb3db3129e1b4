/*
 * Shows a warning whose icon and text share one colour; FutureOrderForm renders it for logged-in
 * users in place of the margin section.
 */
import { StyleSheet } from 'react-native';
import { Alert } from '../design-system/status/Alert';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';

const color = theme.color.attention[200];

/** Replaces the buttons while the instrument is locked for trading. */
export const CurrencyPairLockAlert = () => (
  <Alert
    iconName="warning"
    iconProps={{ color }}
    TitleComponent={
      <Typography variant="tagText" color={color} style={styles.text}>
        {t('CurrencyPairLockAlert.instrumentLocked')}
      </Typography>
    }
    style={styles.alert}
  />
);

/**
 * The width limit makes a longer translation wrap instead of stretching the alert.
 */
const styles = StyleSheet.create({ alert: { marginTop: 8 }, text: { maxWidth: 115 } });
