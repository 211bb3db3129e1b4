/*
 * Renders the portfolio value on the left and the account's details on the right: margin model,
 * main account tag, id and switcher. The details come from the store, whereas the hidden state and
 * its toggle belong to the parent and are only passed through to PortfolioValue. The block also
 * measures itself and reports its bottom edge upwards, so the parent can position other things by
 * it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccountSwitcher } from '../../accounts/AccountSwitcher';
import { PortfolioValue } from '../../accounts/PortfolioValue';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import {
  accountTypeSelector,
  marginModelSelector,
  userIdSelector,
  usernameSelector,
} from '../../store/selectors/userSelectors';
import { MarginModelBadge } from '../../trading/MarginModelBadge';

interface PortfolioValueBlockProps {
  isSensitiveInfoHidden: boolean;
  /**
   * Passed on as hideSensitiveInfo. The block keeps no state of its own, so the parent has to
   * answer with a new isSensitiveInfoHidden.
   */
  handleSensitiveInfoToggle: () => void;
  /** Called with the bottom edge of the block, in px from the top of its parent */
  setBlockVerticalPosition: (edge: number) => void;
}

/** The account's value, id and margin model, with the account switcher. */
export const PortfolioValueBlock = memo(function PortfolioValueBlock({
  isSensitiveInfoHidden,
  handleSensitiveInfoToggle,
  setBlockVerticalPosition,
}: PortfolioValueBlockProps) {
  const navigation = useAppNavigation();
  // While this is an empty string, the account switcher is left out.
  const username = useAppSelector(usernameSelector);
  const userId = useAppSelector(userIdSelector);
  // Only subaccounts go without the tag; any other account type is labelled as main.
  const isSubaccount = useAppSelector(accountTypeSelector) === 'subaccount';
  const marginModel = useAppSelector(marginModelSelector);

  // onLayout gives y relative to the parent, so y = 20 and a height of 80 report an edge of 100.
  // It fires again when the layout changes, for example when the switcher appears and makes the
  // block taller, so the callback must cope with repeated calls.
  return (
    <HStack
      justifyContent="space-between"
      space={1}
      style={styles.block}
      onLayout={({ nativeEvent: { layout } }) => setBlockVerticalPosition(layout.y + layout.height)}
    >
      <PortfolioValue isSensitiveInfoHidden={isSensitiveInfoHidden} hideSensitiveInfo={handleSensitiveInfoToggle} />
      <VStack space={1} alignItems="flex-end" style={styles.account}>
        <HStack justifyContent="flex-end" space={0.5}>
          <MarginModelBadge marginModel={marginModel} onPress={() => navigation.navigate(Screens.MarginTypes)} />
          {!isSubaccount && (
            <View style={styles.tag}>
              <Typography variant="helperText">{t('userCardAccountType.main')}</Typography>
            </View>
          )}
          <Typography variant="body3" testID="account-id">
            {t('PortfolioValueBlock.id')}: {userId}
          </Typography>
        </HStack>
        {username !== '' && <AccountSwitcher username={username} />}
      </VStack>
    </HStack>
  );
});

/**
 * The account column may shrink, so that a long username doesn't push the row beyond the screen's
 * width.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingVertical: 16 },
  account: { flexShrink: 1 },
  tag: { paddingHorizontal: 6, borderRadius: 8, backgroundColor: theme.color.darkGray[40] },
});
