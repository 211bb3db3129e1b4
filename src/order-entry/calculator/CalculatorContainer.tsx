import { type ComponentRef, useRef, useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '../../design-system/press/IconButton';
import { OnboardingComponentIds } from '../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { t } from '../../i18n/translate';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { CalculatorDrawer } from './CalculatorDrawer';

type Props = {
  instrumentName: string;
  /** From the order form; the calculator starts with it. */
  amount: number | null;
  price: number | null;
  markPrice: number | undefined;
};

/** The button that opens the profit and loss calculator. */
export function CalculatorContainer({ instrumentName, amount, price, markPrice }: Props) {
  const analytics = useAnalytics();
  const [isOpen, setIsOpen] = useState(false);
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.CALCULATOR, view });
  return (
    <View ref={view} collapsable={false}>
      <IconButton
        icon="calculator"
        withBackground
        touchHeight={40}
        aria-label={t('CalculatorDrawer.calculator')}
        testID="calculator"
        onPress={() => {
          analytics.trackEvent('ui_calculator_opened');
          setIsOpen(true);
        }}
      />
      <CalculatorDrawer
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        instrumentName={instrumentName}
        orderAmount={amount}
        orderPrice={price}
        markPrice={markPrice}
      />
    </View>
  );
}
