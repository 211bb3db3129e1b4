/*
 * Lists links to public pages and owns the two sheets that some of its entries open. Entries for
 * the app's own screens navigate, the help entries open a link, and the remaining ones only change
 * local state. The sheets are siblings of the group and stay rendered while closed; the state
 * passed to them decides whether they show. Nothing here depends on a login.
 */
import { useState } from 'react';
import { TelegramBottomSheet } from '../../block-rfq/TelegramBottomSheet';
import { buildSettings } from '../../config/buildSettings';
import { MenuGroup } from '../../design-system/menu/MenuGroup';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { t } from '../../i18n/translate';
import { Screens } from '../../navigation/routes';
import { openLink } from '../../platform/links/links';
import { InstrumentKindStatisticsDrawer, type StatisticsKind } from './InstrumentKindStatisticsDrawer';
import { ScreenMenuItem } from './ScreenMenuItem';

/**
 * Needs no state or props, so one function outside the component is enough. The void drops
 * openLink's result, as a press handler has no use for it.
 */
const openHelpCentre = () => void openLink(`${buildSettings.helpCentreUrl}/help`);

/** Public information about the exchange, and support. */
export function LearnMoreGroup() {
  // One value serves both metrics entries, so the two pages can't be open at once. Pressing the
  // options entry sets 'options', which opens the drawer on that page; dismissing it sets
  // undefined, which closes it.
  const [statisticsKind, setStatisticsKind] = useState<StatisticsKind>();
  const [isTelegramOpen, setIsTelegramOpen] = useState(false);

  return (
    <>
      <MenuGroup title={t('accountScreen.learnMoreTitle')}>
        <ScreenMenuItem screen={Screens.InsuranceFund} title={t('accountScreen.insuranceFund')} iconName="umbrella" />
        <ScreenMenuItem screen={Screens.ProofOfReserves} title={t('accountScreen.proofOfReserves')} iconName="shield" />
        <ScreenMenuItem screen={Screens.FundingRate} title={t('accountScreen.fundingRate')} iconName="pulse" />
        <MenuItem
          title={t('accountScreen.optionsMetrics')}
          iconName="barChart"
          onPress={() => setStatisticsKind('options')}
          testID="menu-options-metrics"
        />
        <MenuItem
          title={t('accountScreen.futuresMetrics')}
          iconName="barChart"
          onPress={() => setStatisticsKind('futures')}
          testID="menu-futures-metrics"
        />
        <ScreenMenuItem screen={Screens.ZolvantAcademy} title={t('accountScreen.zolvantAcademy')} iconName="school" />
        <MenuItem
          title={t('accountScreen.faq')}
          iconName="informationBubble"
          external
          onPress={openHelpCentre}
          testID="menu-faq"
        />
        <MenuItem
          title={t('accountScreen.knowledgeBase')}
          iconName="book"
          external
          onPress={openHelpCentre}
          testID="menu-knowledge-base"
        />
        <MenuItem
          title={t('accountScreen.telegramSupport')}
          iconName="telegram"
          external
          onPress={() => setIsTelegramOpen(true)}
          testID="menu-telegram"
        />
      </MenuGroup>
      <TelegramBottomSheet isOpen={isTelegramOpen} onClose={() => setIsTelegramOpen(false)} />
      <InstrumentKindStatisticsDrawer kind={statisticsKind} onDismiss={() => setStatisticsKind(undefined)} />
    </>
  );
}
