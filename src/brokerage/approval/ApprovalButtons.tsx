import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Alert } from '../../design-system/status/Alert';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BrokerTrade } from '../BrokerTrade';

/** The sheet may come up right under a finger: by itself, after another one, or by a double tap in the list. */
const REST_MS = 1000;

export type ApprovalButtonsProps = {
  trade: BrokerTrade;
  /** The trade is for another account, and its broker may not ask here */
  needsLogIn: boolean;
  isSubaccount: boolean;
  isBusy: boolean;
  onConfirm: (trade: BrokerTrade) => void;
  onReject: (trade: BrokerTrade) => void;
  onLogIn: (trade: BrokerTrade) => void;
};

export function ApprovalButtons(props: ApprovalButtonsProps) {
  const { trade, needsLogIn, isSubaccount, isBusy, onConfirm, onReject, onLogIn } = props;
  const [isResting, setIsResting] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsResting(false), REST_MS);
    return () => clearTimeout(timer);
  }, []);
  const isDisabled = isBusy || isResting;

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
        <Button isDisabled={isDisabled} onPress={() => onLogIn(trade)} testID="approval.log-in">
          {t('BrokerTradeApprovalContent.logIn')}
        </Button>
      </HStack>
    );
  }
  return (
    <HStack space={1}>
      <Button
        variant="secondary"
        isDisabled={isDisabled}
        onPress={() => onReject(trade)}
        style={styles.button}
        testID="approval.reject"
      >
        {t('BrokerTradeApprovalContent.cancelTrade')}
      </Button>
      <Button isDisabled={isDisabled} onPress={() => onConfirm(trade)} style={styles.button} testID="approval.confirm">
        {t('BrokerTradeApprovalContent.confirmTrade')}
      </Button>
    </HStack>
  );
}

const dark = theme.color.darkGray[200];

const styles = StyleSheet.create({
  text: { flexShrink: 1 },
  alert: { flex: 1, paddingHorizontal: 12 },
  button: { flex: 1 },
});
