/*
 * Builds the group of account entries in the menu. Some entries always show; the others depend on
 * the feature toggles, the network, the account and the user's id, which AccountGroup reads and
 * checks in its markup. Entries that need further data or state are components of their own, so
 * their hooks run only while they are mounted.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { buildSettings } from '../../config/buildSettings';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { useClipboard } from '../../design-system/inputs/useClipboard';
import { HStack } from '../../design-system/layout/HStack';
import { MenuGroup } from '../../design-system/menu/MenuGroup';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { Icon } from '../../design-system/press/Icon';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { Screens } from '../../navigation/routes';
import { openPush } from '../../platform/push/openPush';
import { useLinkedBrokers } from '../../session/useLinkedBrokers';
import { useAppSelector } from '../../store/hooks';
import {
  accountTypeSelector,
  hasBrokerHistorySelector,
  isInitiallyLoggedOnMainAccountSelector,
  userIdSelector,
} from '../../store/selectors/userSelectors';
import { useHasTermsToAccept } from '../../verification/useHasTermsToAccept';
import { EnvVarsDrawer } from './EnvVarsDrawer';
import { ScreenMenuItem } from './ScreenMenuItem';

/** The menu entries for logged-in users. */
export function AccountGroup() {
  // A user's id has to be listed under pushToken or environment to get that tool's row. The
  // environment row also needs the test network, so a developer listed under both gets only the
  // token row elsewhere.
  const { featureToggles, developerIds } = useConfig();
  const { isTestnet } = useEnvironment();
  const userId = useAppSelector(userIdSelector);
  const hasMainAccount = useAppSelector(isInitiallyLoggedOnMainAccountSelector);
  // Verification needs this as well as hasMainAccount. With hasMainAccount but another account
  // type, Subaccounts still shows and Verification doesn't; on the test network Verification is
  // missing in either case.
  const isMain = useAppSelector(accountTypeSelector) === 'main';

  return (
    <MenuGroup title={t('accountScreen.accountGroupTitle')}>
      {developerIds.pushToken.includes(userId) && <PushTokenMenuItem />}
      <ScreenMenuItem screen={Screens.Settings} title={t('accountScreen.settings')} iconName="settings" />
      <ScreenMenuItem
        screen={Screens.TransactionLog}
        title={t('accountScreen.transactionLogText')}
        iconName="documentText2"
      />
      {hasMainAccount && (
        <ScreenMenuItem screen={Screens.Subaccounts} title={t('accountScreen.subaccounts')} iconName="people" />
      )}
      {hasMainAccount && isMain && !isTestnet && (
        <ScreenMenuItem screen={Screens.Verification} title={t('accountScreen.verification')} iconName="verification" />
      )}
      {featureToggles.isPhoneBrokersEnabled && <BrokersMenuItem />}
      <LegalMenuItem />
      <ScreenMenuItem screen={Screens.SecurityKeys} title={t('accountScreen.securityKeys')} iconName="key" />
      {featureToggles.isMarginTypesEnabled && (
        <ScreenMenuItem screen={Screens.MarginTypes} title={t('accountScreen.marginTypes')} iconName="scales" />
      )}
      {isTestnet && developerIds.environment.includes(userId) && <EnvironmentMenuItem />}
    </MenuGroup>
  );
}

/**
 * The two developer rows take an optional style and pass it on to their MenuItem.
 */
type RowProps = { style?: StyleProp<ViewStyle> };

/**
 * Mounted only when the toggle is on, and even then shows nothing for a user with neither a linked
 * broker nor a broker history. A history alone is enough, so the entry stays reachable with no
 * broker linked at the moment.
 */
function BrokersMenuItem() {
  const hasBrokerHistory = useAppSelector(hasBrokerHistorySelector);
  const { linkedBrokers } = useLinkedBrokers();
  if (linkedBrokers.length === 0 && !hasBrokerHistory) return null;
  return <ScreenMenuItem screen={Screens.Brokers} title={t('accountScreen.brokers')} iconName="brokers" />;
}

function LegalMenuItem() {
  const hasTermsToAccept = useHasTermsToAccept();
  // Given to the row as its right component, so it brings a chevron along with the warning.
  // Without terms to accept, undefined leaves that side to ScreenMenuItem.
  const warning = (
    <HStack space={1}>
      <Icon name="warning" size={18} color={theme.color.attention[200]} testID="terms-to-accept" />
      <Icon name="chevronRight" size={18} color={theme.color.lightGray[80]} />
    </HStack>
  );
  return (
    <ScreenMenuItem
      screen={Screens.Legal}
      title={t('accountScreen.legal')}
      iconName="legal"
      RightComponent={hasTermsToAccept ? warning : undefined}
    />
  );
}

function PushTokenMenuItem({ style }: RowProps) {
  const { saveToClipboard } = useClipboard();
  const copy = async () => {
    // When openPush gives nothing, the optional chain skips the catch as well. A failed read also
    // ends as undefined, so in both cases the code goes on and calls saveToClipboard with
    // undefined.
    const token = await openPush(buildSettings.pushProjectId)
      ?.readToken()
      .catch(() => undefined);
    await saveToClipboard(token);
  };
  return <MenuItem title="Copy the push token" iconName="settings" onPress={() => void copy()} style={style} />;
}

/**
 * The row and its drawer share the open state kept here, so the drawer goes away with the entry
 * when the user's id is no longer among the listed developers.
 */
function EnvironmentMenuItem({ style }: RowProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <MenuItem title="Environment variables" iconName="warning" onPress={() => setIsOpen(true)} style={style} />
      <EnvVarsDrawer isOpen={isOpen} onDismiss={() => setIsOpen(false)} />
    </>
  );
}
