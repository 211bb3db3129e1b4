/*
 * Offers the decision on a broker's trade: reject and confirm or, if another account has to
 * decide, a warning with a login button. It keeps no state, and passes the trade to the callback
 * of the pressed button.
 */
import { StyleSheet } from 'react-native';
import { DelayedButton } from '../../design-system/buttons/DelayedButton';
import { HStack } from '../../design-system/layout/HStack';
import { Alert } from '../../design-system/status/Alert';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BrokerTrade } from '../BrokerTrade';

export type ApprovalButtonsProps = {
  trade: BrokerTrade;
  /** The trade is for another account, and its confirmation isn't shared with this one */
  needsLogIn: boolean;
  /**
   * Selects the wording of the login warning, so it has no effect unless `needsLogIn` is set.
   */
  isSubaccount: boolean;
  /**
   * Disables whichever buttons are shown, so a second decision can't start while one is running.
   */
  isBusy: boolean;
  onConfirm: (trade: BrokerTrade) => void;
  onReject: (trade: BrokerTrade) => void;
  onLogIn: (trade: BrokerTrade) => void;
};

/** The buttons ignore early presses, as the sheet can open by itself under the user's finger. */
export function ApprovalButtons(props: ApprovalButtonsProps) {
  const { trade, needsLogIn, isSubaccount, isBusy, onConfirm, onReject, onLogIn } = props;

  // Returns early, so confirm and reject can't be reached from the wrong account. The buttons in
  // second place have different keys in the two layouts: React then mounts a new one when the
  // layout changes, and its delay starts afresh. Otherwise a press meant for logging in could
  // confirm the trade.
  if (needsLogIn) {
    const text = isSubaccount ? 'BrokerTradeApprovalContent.logInToSub' : 'BrokerTradeApprovalContent.logInToMain';
    return (
      <HStack space={1}>
        <Alert
          variant="filledWarning"
          iconName="alertCircle"
          // White can't be read on yellow
          iconProps={{ color: dark }}
          TitleComponent={
            <Typography variant="body3Bold" color={dark} style={styles.text}>
              {t(text, { tradeUserId: trade.user_id })}
            </Typography>
          }
          style={styles.alert}
        />
        <DelayedButton key="log-in" isDisabled={isBusy} onPress={() => onLogIn(trade)} testID="approval.log-in">
          {t('BrokerTradeApprovalContent.logIn')}
        </DelayedButton>
      </HStack>
    );
  }
  return (
    <HStack space={1}>
      <DelayedButton
        variant="secondary"
        isDisabled={isBusy}
        onPress={() => onReject(trade)}
        style={styles.button}
        testID="approval.reject"
      >
        {t('BrokerTradeApprovalContent.cancelTrade')}
      </DelayedButton>
      <DelayedButton
        key="confirm"
        isDisabled={isBusy}
        onPress={() => onConfirm(trade)}
        style={styles.button}
        testID="approval.confirm"
      >
        {t('BrokerTradeApprovalContent.confirmTrade')}
      </DelayedButton>
    </HStack>
  );
}

const dark = theme.color.darkGray[200];

/**
 * `flexShrink` lets the warning wrap beside its icon, and the equal `flex` gives reject and
 * confirm the same width.
 */
const styles = StyleSheet.create({
  text: { flexShrink: 1 },
  alert: { flex: 1, paddingHorizontal: 12 },
  button: { flex: 1 },
});
