import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { MenuGroup } from '../../design-system/menu/MenuGroup';
import { Screen } from '../../design-system/screen/Screen';
import { WithdrawalDelay } from './delay/WithdrawalDelay';
import { WithdrawalLimits } from './limits/WithdrawalLimits';
import { SecondaryEmailConfirmation } from './secondary-email/SecondaryEmailConfirmation';
import { WithdrawalAddressBook } from './WithdrawalAddressBook';

/** The security settings for withdrawals. */
export const WalletSettingsScreen = () => (
  <Screen>
    <ScrollView>
      <Column>
        <MenuGroup>
          <WithdrawalAddressBook />
          <WithdrawalDelay />
          <WithdrawalLimits />
          <SecondaryEmailConfirmation />
        </MenuGroup>
      </Column>
    </ScrollView>
  </Screen>
);
