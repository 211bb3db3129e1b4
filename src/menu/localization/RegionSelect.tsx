import { ENVIRONMENTS, type Region } from '../../config/environments';
import { BottomSheetSelectOption } from '../../design-system/select/BottomSheetSelectOption';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { regionLabel } from './regionLabel';

interface RegionSelectProps {
  isOpen: boolean;
  onClose: () => void;
  selectedRegion: Region;
  onChoose: (region: Region) => void;
}

const REGIONS = [ENVIRONMENTS.GLOBAL, ENVIRONMENTS.ASIA];

export const RegionSelect = ({ isOpen, onClose, selectedRegion, onChoose }: RegionSelectProps) => (
  <BottomSheet
    isOpen={isOpen}
    onDismiss={onClose}
    title={t('settings.regionSelect.selectYourRegion')}
    withHeaderCloseButton
  >
    {REGIONS.map((region, index) => (
      <BottomSheetSelectOption
        key={region}
        text={regionLabel(region)}
        isSelected={region === selectedRegion}
        isLast={index === REGIONS.length - 1}
        onPress={() => onChoose(region)}
      />
    ))}
  </BottomSheet>
);
