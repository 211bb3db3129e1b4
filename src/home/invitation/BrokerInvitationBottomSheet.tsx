/*
 * Wraps a broker's invitation in a bottom sheet with a picture. Whether an answer is under way is
 * looked up once and given to both the sheet and the banner, so they are busy together.
 */
import { Image, StyleSheet } from 'react-native';
import picture from '../../assets/illustrations/broker-client.png';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { InvitationBanner, type InvitationBannerProps } from './InvitationBanner';

type BrokerInvitationBottomSheetProps = Omit<BottomSheetProps, 'children'> & Omit<InvitationBannerProps, 'isBusy'>;

/** Use the broker's code as its `key`, so that the second tap of a double tap can't answer the next invitation. */
export function BrokerInvitationBottomSheet({ broker, editBroker, ...props }: BrokerInvitationBottomSheetProps) {
  // The broker's code is part of the action's name, so an answer to a different broker doesn't
  // make this sheet busy.
  const isBusy = useIsUnderWay(`editBroker/${broker.broker_code}`);
  return (
    <BottomSheet title={t('InvitationBanner.title')} withHeaderCloseButton isBusy={isBusy} {...props}>
      <VStack space={2} alignItems="center">
        <Image source={picture} style={styles.picture} />
        <InvitationBanner broker={broker} editBroker={editBroker} isBusy={isBusy} />
      </VStack>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ picture: { width: 84, height: 84 } });
