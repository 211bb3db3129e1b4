/*
 * Lists the regions in a bottom sheet and passes a press on to the caller. It holds no state: the
 * caller owns the selection and has to close the sheet after a choice.
 */
import { ENVIRONMENTS, type Region } from '../../config/environments';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { RegionSelectItem } from './RegionSelectItem';

interface RegionSelectProps {
  isOpen: boolean;
  onClose: () => void;
  selectedRegion: Region;
  /**
   * Also called for the region that is already selected, so the caller must compare.
   */
  onRegionSwitchPress: (region: Region) => void;
}

/**
 * The order on screen. The last entry gets isLastOption, so a region added here needs no other
 * change in this component.
 */
const REGIONS = [ENVIRONMENTS.GLOBAL, ENVIRONMENTS.ASIA];

export const RegionSelect = ({ isOpen, onClose, selectedRegion, onRegionSwitchPress }: RegionSelectProps) => (
  <BottomSheet
    isOpen={isOpen}
    onDismiss={onClose}
    title={t('settings.regionSelect.selectYourRegion')}
    withHeaderCloseButton
  >
    {REGIONS.map((region, index) => (
      <RegionSelectItem
        key={region}
        region={region}
        selectedRegion={selectedRegion}
        onRegionSwitchPress={onRegionSwitchPress}
        isLastOption={index === REGIONS.length - 1}
      />
    ))}
  </BottomSheet>
);
