/*
 * Shows the current region as a menu row and opens a sheet to switch it. The region lives in the
 * environment context, while this component holds the sheet's open state and takes the pause from
 * useSwitchPause. A press in the sheet comes back through switchRegion, which decides whether
 * anything changes.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import type { Region } from '../../config/environments';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { t } from '../../i18n/translate';
import { useReportUnstored } from '../../session/useReportUnstored';
import { useSwitchPause } from '../useSwitchPause';
import { RegionSelect } from './RegionSelect';
import { regionLabel } from './regionLabel';

interface RegionMenuItemProps {
  withIcon: boolean;
  style?: StyleProp<ViewStyle>;
}

export function RegionMenuItem({ withIcon, style }: RegionMenuItemProps) {
  const { region, setRegion } = useEnvironment();
  const reportUnstored = useReportUnstored();
  const [isPaused, pause] = useSwitchPause();
  const [isOpen, setIsOpen] = useState(false);

  const switchRegion = (next: Region) => {
    // The sheet closes even if the user pressed the region that is already selected.
    setIsOpen(false);
    // The comparison comes first, so choosing the current region neither sets it again nor starts
    // a pause. The pause disables the row, and it depends on what reportUnstored returns for the
    // result of setRegion.
    if (next !== region && reportUnstored(setRegion(next))) pause();
  };

  return (
    <>
      <MenuItem
        title={t('settings.account.region')}
        iconName={withIcon ? 'globe' : undefined}
        value={regionLabel(region)}
        disabled={isPaused}
        onPress={() => setIsOpen(true)}
        style={style}
        testID="menu-region"
      />
      <RegionSelect
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        selectedRegion={region}
        onRegionSwitchPress={switchRegion}
      />
    </>
  );
}
