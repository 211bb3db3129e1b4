import { StyleSheet } from 'react-native';
import { ToggleButton } from '../../design-system/buttons/ToggleButton';
import { HStack } from '../../design-system/layout/HStack';
import { t } from '../../i18n/translate';
import { OrderTimeInForceSelector } from '../../trading/orders/OrderTimeInForceSelector';
import type { usePositionCloseLimit } from './usePositionCloseLimit';

type Form = ReturnType<typeof usePositionCloseLimit>;
type Props = Pick<
  Form,
  'isPostAvailable' | 'isPostActive' | 'setIsPostActive' | 'orderTimeInForce' | 'setOrderTimeInForce'
>;

/** The flags of an order that closes a position. It is always reduce-only. */
export const PositionCloseTogglesSection = (props: Props) => (
  <HStack space={0.5}>
    <ToggleButton label={t('PositionCloseTogglesSection.reduce')} isActive style={styles.toggle} />
    {props.isPostAvailable && (
      <ToggleButton
        label={t('PositionCloseTogglesSection.post')}
        isActive={props.isPostActive}
        onPress={() => props.setIsPostActive(!props.isPostActive)}
        style={styles.toggle}
        testID="positionCloseLimit.post"
      />
    )}
    <OrderTimeInForceSelector
      orderTimeInForce={props.orderTimeInForce}
      onChange={props.setOrderTimeInForce}
      buttonStyle={styles.toggle}
      testID="positionCloseLimit.timeInForce"
    />
  </HStack>
);

const styles = StyleSheet.create({ toggle: { flex: 1 } });
