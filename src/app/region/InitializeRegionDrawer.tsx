/*
 * Opens a sheet when the comparison of servers finds a difference above the threshold, and lets
 * the user switch or stay. The comparison comes from a hook, the region is changed through the
 * environment, and the "don't show again" choice is kept locally until one of the two buttons is
 * pressed.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { ENVIRONMENTS } from '../../config/environments';
import { useSetting } from '../../config/useSetting';
import { Button } from '../../design-system/buttons/Button';
import { DelayedButton } from '../../design-system/buttons/DelayedButton';
import { Switch } from '../../design-system/buttons/Switch';
import { HStack } from '../../design-system/layout/HStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useIsAppCovered } from '../../session/useIsAppCovered';
import { useReportUnstored } from '../../session/useReportUnstored';
import { useServerPerformanceComparison } from './useServerPerformanceComparison';

/**
 * The difference must be greater than this: 400 against 100 ms leads to an offer, 300 against 100
 * ms, exactly 200, does not.
 */
const WORTHWHILE_MS = 200;

/** Offers the other region's server if it is clearly faster for the user. */
export function InitializeRegionDrawer() {
  const [isDontShowRegionSwitch, setIsDontShowRegionSwitch] = useSetting('isDontShowRegionSwitch');
  const { setRegion } = useEnvironment();
  const reportUnstored = useReportUnstored();
  const isCovered = useIsAppCovered();
  const { currentEnvironment, bestEnvironment, timeDifference, isLoading } = useServerPerformanceComparison();
  const [isOpen, setIsOpen] = useState(false);
  // A draft of the setting, which starts from the stored value. Moving the switch changes only
  // this.
  const [isDontShow, setIsDontShow] = useState(isDontShowRegionSwitch);
  const isAsia = currentEnvironment === ENVIRONMENTS.ASIA;

  useEffect(() => {
    // Only ever opens the sheet. A later result with a smaller difference, or none, doesn't close
    // it under the user.
    if (!isLoading && timeDifference && timeDifference > WORTHWHILE_MS) setIsOpen(true);
  }, [timeDifference, isLoading]);

  // Shared by both buttons, and the only place where the draft is stored. Dismissing the sheet
  // just hides it and leaves the setting as it was.
  const close = () => {
    setIsOpen(false);
    setIsDontShowRegionSwitch(isDontShow);
  };

  const server = t(
    bestEnvironment === ENVIRONMENTS.ASIA ? 'InitializeRegionDrawer.asia' : 'InitializeRegionDrawer.global',
  );
  return (
    <BottomSheet
      isOpen={isOpen && !isCovered}
      onDismiss={() => setIsOpen(false)}
      title={t('InitializeRegionDrawer.switchRegion')}
      enableDynamicSizing
      space={3}
    >
      <Typography>{t('InitializeRegionDrawer.detectedUpgrade', { 0: server })}</Typography>
      <HStack space={1}>
        <Typography>{t('InitializeRegionDrawer.dontShowAgain')}</Typography>
        <Switch
          value={isDontShow}
          onValueChange={setIsDontShow}
          aria-label={t('InitializeRegionDrawer.dontShowAgain')}
        />
      </HStack>
      <HStack space={1}>
        {/* The sheet may come up right under a finger, and another server ends what is being sent */}
        <DelayedButton
          style={styles.button}
          onPress={() => {
            // The target is the opposite of the current region, while the text above names
            // `bestEnvironment`. With two regions these agree, since a difference exists only if
            // the current server isn't the best; a third region would need the target taken from
            // the comparison.
            reportUnstored(setRegion(isAsia ? ENVIRONMENTS.GLOBAL : ENVIRONMENTS.ASIA));
            close();
          }}
        >
          {t(isAsia ? 'InitializeRegionDrawer.switchToGlobal' : 'InitializeRegionDrawer.switchToAsia')}
        </DelayedButton>
        <Button variant="secondary" style={styles.button} onPress={close}>
          {t('InitializeRegionDrawer.keepCurrent')}
        </Button>
      </HStack>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
