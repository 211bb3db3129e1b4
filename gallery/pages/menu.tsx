/*
 * Shows menu groups with rows of different content: values, descriptions, long titles, words
 * without a blank to break at, and switches. The switches at the end act out a slow request. One
 * changes its value after the wait, the other waits just as long and keeps its value.
 */
import { useState } from 'react';
import { MenuGroup } from '../../src/design-system/menu/MenuGroup';
import { MenuItem } from '../../src/design-system/menu/MenuItem';
import { MenuItemSwitch } from '../../src/design-system/menu/MenuItemSwitch';
import { Typography } from '../../src/design-system/text/Typography';
import { Samples } from '../Samples';

/**
 * Stands in for a request: resolves after 800 ms and never rejects.
 */
const later = () => new Promise((resolve) => setTimeout(resolve, 800));

export function Page() {
  // Belongs to the first switch of the last group. The other switches have a fixed value, so
  // whatever they show after a press has to come back to on.
  const [isOn, setIsOn] = useState(false);
  return (
    <Samples>
      <MenuGroup title="Account">
        <MenuItem title="Verification" iconName="verification" value="Level 2" onPress={() => {}} />
        <MenuItem title="Proof of reserves" iconName="shield" external onPress={() => {}} />
        <MenuItem
          title="Margin type"
          iconName="scales"
          value="Cross portfolio margin"
          description="How much of what you hold backs your positions"
        />
        <MenuItem title="Disabled" iconName="key" value="None" disabled />
        <MenuItem
          title="A title that is much too long to fit into one line beside its value"
          value="Value"
          RightComponent={<Typography>Own end</Typography>}
        />
      </MenuGroup>
      <MenuGroup title="Long words">
        <MenuItem
          iconName="key"
          title="my_security_key_for_the_wallet_of_the_company"
          value="bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq"
          description="0x71C7656EC7ab88b098defB751B7401B5f6d8976F0x71C7656EC7ab88b098defB"
        />
        <MenuItemSwitch title="another_security_key_without_a_single_blank" value />
      </MenuGroup>
      <MenuGroup>
        <MenuItem title="Alone" />
      </MenuGroup>
      <MenuGroup title="Switches">
        <MenuItemSwitch
          title="The exchange takes it"
          value={isOn}
          onPress={async () => {
            // The handler's promise stays pending during the wait, which lets the switch tell a
            // running change from a finished one.
            await later();
            // The new value is set before the promise resolves. Pressed while off, the switch gets
            // true after 800 ms.
            setIsOn(!isOn);
          }}
        />
        <MenuItemSwitch title="The exchange refuses it" value onPress={later} />
        <MenuItemSwitch title="Disabled" value disabled />
      </MenuGroup>
    </Samples>
  );
}
