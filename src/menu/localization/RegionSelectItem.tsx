/*
 * Draws one region as an option of the sheet, with its translated label, and hands the region back
 * when pressed.
 */
import type { Region } from '../../config/environments';
import { BottomSheetSelectOption } from '../../design-system/select/BottomSheetSelectOption';
import { regionLabel } from './regionLabel';

interface RegionSelectItemProps {
  region: Region;
  selectedRegion: Region;
  /**
   * Receives this option's own region, so one handler can serve the whole list.
   */
  onRegionSwitchPress: (region: Region) => void;
  isLastOption: boolean;
}

export const RegionSelectItem = ({
  region,
  selectedRegion,
  onRegionSwitchPress,
  isLastOption,
}: RegionSelectItemProps) => (
  <BottomSheetSelectOption
    text={regionLabel(region)}
    isSelected={region === selectedRegion}
    isLast={isLastOption}
    onPress={() => onRegionSwitchPress(region)}
  />
);
