import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Staggered } from '../../design-system/layout/Staggered';
import { Screen } from '../../design-system/screen/Screen';
import { LocalizationBlock } from '../localization/LocalizationBlock';
import { AccountBlock } from './AccountBlock';
import { AppResetBlock } from './AppResetBlock';
import { ConfirmationBlock } from './ConfirmationBlock';
import { NotificationsBlock } from './NotificationsBlock';
import { VersionBlock } from './VersionBlock';

/** The settings of the app on this device. */
export const Settings = () => (
  <Screen>
    <ScrollView testID="settings-page">
      <Column space={4}>
        <AccountBlock />
        <Staggered size="part">
          <LocalizationBlock />
        </Staggered>
        <Staggered size="part">
          <ConfirmationBlock />
        </Staggered>
        <Staggered size="part">
          <NotificationsBlock />
        </Staggered>
        <Staggered size="part">
          <AppResetBlock />
          <VersionBlock />
        </Staggered>
      </Column>
    </ScrollView>
  </Screen>
);
