/*
 * Turns a boolean setting into a two-item pill toggle and back. The parent owns the setting: true
 * selects the 'usd' key, false selects 'primary', and a press is reported as a boolean again.
 */
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillToggle } from '../../../design-system/toggle/PillToggle';
import { OnboardingComponentIds } from '../../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../../design-system/tour/useHandleOnboardingComponent';
import { getCryptoIcon } from '../../../model/currencies/getCryptoIcon';

interface OptionsCurrencySwitcherProps {
  enableUSDPrice: boolean;
  onChangeEnableUSDPrice: (isEnabled: boolean) => void;
  baseCurrency: string | undefined;
}

/** Chooses whether prices show in the coin or in dollars. */
export function OptionsCurrencySwitcher({
  enableUSDPrice,
  onChangeEnableUSDPrice,
  baseCurrency,
}: OptionsCurrencySwitcherProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  // Makes the toggle known to the onboarding tour by its id. The ref needs a real native view, and
  // `collapsable={false}` stops Android from flattening away a View that draws nothing itself.
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.OPTIONS_CURRENCY_TOGGLE, view });
  // The coin's symbol is a glyph, so its font has to travel with it to the toggle.
  const { font, icon } = getCryptoIcon(baseCurrency);
  return (
    <View ref={view} collapsable={false}>
      <PillToggle
        options={[
          { key: 'primary', label: icon, font, name: baseCurrency },
          { key: 'usd', label: '$', name: 'USD' },
        ]}
        value={enableUSDPrice ? 'usd' : 'primary'}
        onChange={(key) => onChangeEnableUSDPrice(key === 'usd')}
        minItemWidth={40}
        height={24}
        labelStyle={styles.label}
      />
    </View>
  );
}

const styles = StyleSheet.create({ label: { fontSize: 14 } });
