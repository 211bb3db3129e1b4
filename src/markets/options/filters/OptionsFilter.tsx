/*
 * Puts a coin or dollar toggle next to a settings button, which opens a bottom sheet of switches.
 * The settings live with the parent: each control shows a field of `value` and reports a change
 * through `setFilters`, and the new state comes back as a prop. The sole state here is whether the
 * sheet is open. As nothing is collected for a later save, the close button and dismissing the
 * sheet do the same thing.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildSettings } from '../../../config/buildSettings';
import { Button } from '../../../design-system/buttons/Button';
import { HorizontalDivider } from '../../../design-system/layout/HorizontalDivider';
import { HStack } from '../../../design-system/layout/HStack';
import { MenuItemSwitch } from '../../../design-system/menu/MenuItemSwitch';
import { IconButton } from '../../../design-system/press/IconButton';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { useSheetBottomPadding } from '../../../design-system/sheet/useSheetBottomPadding';
import { Link } from '../../../design-system/text/Link';
import { NestedTextContainer } from '../../../design-system/text/NestedTextContainer';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { OnboardingComponentIds } from '../../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../../design-system/tour/useHandleOnboardingComponent';
import { t } from '../../../i18n/translate';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { openLink } from '../../../platform/links/links';
import type { OptionChainFilters, SetOptionChainFilter } from '../types';
import { FilterCounter } from './FilterCounter';
import { OptionsCurrencySwitcher } from './OptionsCurrencySwitcher';

interface OptionsFilterProps {
  /**
   * The switches send the opposite of the value they were rendered with, so this has to be the
   * current state, not a snapshot from when the sheet opened.
   */
  value: OptionChainFilters;
  setFilters: SetOptionChainFilter;
  /** An option of the selected expiry */
  instrumentName: string | undefined;
  /** Linear options have no prices in coins */
  isLinear: boolean;
}

/** The settings of the option chain. Each change shows at once in the chain behind the sheet. */
export function OptionsFilter({ value, setFilters, instrumentName, isLinear }: OptionsFilterProps) {
  const [isOpen, setIsOpen] = useState(false);
  const view = useRef<ComponentRef<typeof View>>(null);
  // The tour is given the wrapper around the settings button, not the whole row, so the currency
  // toggle beside it can be a separate step with its own id.
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.OPTIONS_SETTINGS, view });
  // Used as the margin of the close button, because that is the last item in the scroll view and
  // so sets the space left at the end.
  const marginBottom = useSheetBottomPadding(40);
  const close = () => setIsOpen(false);

  // Linear options get no currency toggle. For the others the coin is read from the instrument's
  // data, and `baseCurrency` is undefined while there is none. The counter stays visible when the
  // switch above it is off, but is disabled; its amount is a field of its own, so switching off
  // and on again keeps the number.
  return (
    <HStack space={1.5}>
      {!isLinear && (
        <OptionsCurrencySwitcher
          enableUSDPrice={value.enableUSDPrice}
          onChangeEnableUSDPrice={(isEnabled) => setFilters('enableUSDPrice', isEnabled)}
          baseCurrency={ZolvantTypes.getInstrumentData(instrumentName)?.base_currency}
        />
      )}
      <View ref={view} collapsable={false}>
        <IconButton
          icon="filter"
          aria-label={t('OptionsFilter.name')}
          biggerHitbox
          touchHeight={48}
          onPress={() => setIsOpen(true)}
          testID="chain-settings"
        />
      </View>
      <BottomSheet isOpen={isOpen} onDismiss={close} aria-label={t('OptionsFilter.name')} withContainer={false}>
        <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
          <MenuItemSwitch
            title={t('OptionsFilter.distanceTitle')}
            description={t('OptionsFilter.distanceDescription')}
            value={value.enableDistance}
            onPress={() => setFilters('enableDistance', !value.enableDistance)}
          />
          <HorizontalDivider />
          <MenuItemSwitch
            title={t('OptionsFilter.atmTitle')}
            description={t('OptionsFilter.atmDescription')}
            value={value.enableATM}
            onPress={() => setFilters('enableATM', !value.enableATM)}
          />
          <FilterCounter
            value={value.amountATM}
            onChange={(amount) => setFilters('amountATM', amount)}
            isDisabled={!value.enableATM}
            style={styles.counter}
          />
          <HorizontalDivider />
          <MenuItemSwitch
            title={t('OptionsFilter.expectedTitle')}
            DescriptionComponent={<ExpectedMoveDescription />}
            value={value.enableExpectedPriceMove}
            onPress={() => setFilters('enableExpectedPriceMove', !value.enableExpectedPriceMove)}
          />
          <Button variant="secondary" onPress={close} style={[styles.close, { marginBottom }]}>
            {t('OptionsFilter.close')}
          </Button>
        </BottomSheetScrollView>
      </BottomSheet>
    </HStack>
  );
}

/**
 * `as const` keeps the variant as the literal 'body3'; as a plain string it would not fit a prop
 * that takes a fixed set of names.
 */
const text = { variant: 'body3', color: theme.color.lightGray[80] } as const;

/**
 * Nests the text, the link and the end of the sentence in one container so that they read as a
 * single paragraph. It may be declared below `OptionsFilter` because that function reads it while
 * rendering, after the whole module has run.
 */
const ExpectedMoveDescription = () => (
  <NestedTextContainer style={styles.description}>
    <Typography
      {...text}
    >{`${t('OptionsFilter.expectedDescription')}\n${t('OptionsFilter.expectedSeeMore')} `}</Typography>
    <Link variant="body3" onPress={() => void openLink(`${buildSettings.helpCentreUrl}/help/inverse-options`)}>
      {t('OptionsFilter.knowledgeBase')}
    </Link>
    <Typography {...text}>{t('sentence.end')}</Typography>
  </NestedTextContainer>
);

/**
 * The bottom margin of `close` is added while rendering, since it comes from a hook.
 */
const styles = StyleSheet.create({
  sheet: {
    paddingTop: 8,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: theme.color.darkGray[100],
  },
  counter: { alignSelf: 'flex-end', marginRight: 16, marginBottom: 16 },
  description: { marginTop: 8 },
  close: { marginHorizontal: 16, marginTop: 8 },
});
