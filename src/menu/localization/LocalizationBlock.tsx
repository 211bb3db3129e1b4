import { MenuGroup } from '../../design-system/menu/MenuGroup';
import { t } from '../../i18n/translate';
import { LanguageMenuItem } from './LanguageMenuItem';
import { RegionMenuItem } from './RegionMenuItem';

/** The app's language, and the region of its servers. */
export const LocalizationBlock = ({ withIcons = false }: { withIcons?: boolean }) => (
  <MenuGroup title={t('LocalizationBlock.title')}>
    <LanguageMenuItem withIcon={withIcons} />
    <RegionMenuItem withIcon={withIcons} />
  </MenuGroup>
);
