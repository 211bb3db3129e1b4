import { Column } from '../../design-system/layout/Column';
import { Deferred } from '../../design-system/layout/Deferred';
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
        <Deferred size="part">
          <LocalizationBlock />
        </Deferred>
        <Deferred size="part">
          <ConfirmationBlock />
        </Deferred>
        <Deferred size="part">
          <NotificationsBlock />
        </Deferred>
        <Deferred size="part">
          <AppResetBlock />
          <VersionBlock />
        </Deferred>
      </Column>
    </ScrollView>
  </Screen>
);
