import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Screen } from '../../design-system/screen/Screen';
import { LocalizationBlock } from '../localization/LocalizationBlock';
import { AccountBlock } from './AccountBlock';
import { AppResetBlock } from './AppResetBlock';
import { ConfirmationBlock } from './ConfirmationBlock';
import { NotificationsBlock } from './NotificationsBlock';
import { VersionBlock } from './VersionBlock';

/** How the app behaves on this device, and the ways to start afresh. */
export const Settings = () => (
  <Screen>
    <ScrollView testID="settings-page">
      <Column space={4}>
        <AccountBlock />
        <LocalizationBlock />
        <ConfirmationBlock />
        <NotificationsBlock />
        <AppResetBlock />
        <VersionBlock />
      </Column>
    </ScrollView>
  </Screen>
);
