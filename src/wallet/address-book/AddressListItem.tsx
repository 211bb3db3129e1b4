/*
 * Draws one address as a pressable row with edit and remove buttons behind it. Pressing the row
 * and pressing edit call the same onSelectAddress, and the flags in the selection tell the
 * receiver what was meant. Removal passes just the address on; confirming it is left to the
 * parent. The row measures its own width and hands it to the swipe container.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { Button, type ButtonProps } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Icon, type IconName } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Swipeable } from '../../design-system/swipeable/Swipeable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ClippingView } from '../../platform/touch/ClippingView';
import { ListDataItem } from './ListDataItem';
import { type AddressBook, canReceiveFunds } from './useAddressBook';
import type { Whitelist } from './WhitelistedTag';

/**
 * A missing whitelist means that no tag is shown in the row.
 */
type AddressListItemProps = Pick<AddressBook, 'onSelectAddress'> & {
  entry: AddressBookEntryRecord;
  onRemoveAddress: (address: string) => void;
  whitelist?: Whitelist;
  /** Whether this login may use and change addresses. */
  isEditable: boolean;
};

/** A row of the address book. Swiping it to the left shows the buttons to edit and remove the address. */
export function AddressListItem({
  entry,
  onSelectAddress,
  onRemoveAddress,
  whitelist,
  isEditable,
}: AddressListItemProps) {
  // Stays 0 until the first layout reports the real width, and is updated whenever the layout
  // changes.
  const [width, setWidth] = useState(0);
  const { address, label, status, info_required: isMissingInfo } = entry;
  // A waiting entry can't be pressed and gets a different background, but its swipe buttons
  // remain, so it can still be edited or removed.
  const isWaiting = status === 'waiting';
  // An entry with missing information can be pressed even if it can't receive funds, because the
  // press carries isMissingInfo and so leads to completing it. Waiting outweighs that: an entry
  // that is waiting and lacks information stays disabled. Without write access no row can be
  // pressed.
  const canSelect = isEditable && !isWaiting && (isMissingInfo || canReceiveFunds(entry));
  // Built from the label, so two addresses with the same label share their test IDs.
  const testID = `address.${label}`;
  return (
    <ClippingView onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Swipeable
        width={width}
        childrenBaseStyles={isWaiting ? styles.waiting : styles.resting}
        childrenSwipedStyle={styles.open}
        swipeChildren={
          isEditable && (
            <HStack alignItems="stretch" style={styles.actions}>
              <Action
                icon="edit"
                text={t('WithdrawAddressListItem.edit')}
                variant="secondary"
                onPress={() => onSelectAddress({ address, label, isEdit: true })}
                testID={`${testID}.edit`}
              />
              <Action
                icon="trash"
                text={t('WithdrawAddressListItem.remove')}
                variant="error"
                onPress={() => onRemoveAddress(address)}
                testID={`${testID}.remove`}
              />
            </HStack>
          )
        }
      >
        <View>
          <Pressable
            role="button"
            disabled={!canSelect}
            onPress={() => onSelectAddress({ address, label, isMissingInfo })}
            style={styles.content}
            testID={testID}
          >
            <ListDataItem entry={entry} whitelist={whitelist} />
          </Pressable>
        </View>
      </Swipeable>
    </ClippingView>
  );
}

/**
 * A swipe button with its icon above its text. The remaining button props, such as onPress and
 * testID, are spread after the style, so a style passed in would replace the one set here.
 */
function Action({ icon, text, variant, ...props }: ButtonProps & { icon: IconName; text: string }) {
  // Icon and text share one colour, chosen to go with the background of the variant: dark for
  // error, light for the others.
  const color = variant === 'error' ? theme.color.darkGray[200] : theme.color.lightGray[0];
  return (
    <Button variant={variant} style={styles.action} {...props}>
      <View style={styles.actionContent}>
        <Icon name={icon} size={20} color={color} />
        <Typography variant="helperText" color={color}>
          {text}
        </Typography>
      </View>
    </Button>
  );
}

const { darkGray } = theme.color;

/**
 * The row's background depends on its state, while the actions fill the full height so that the
 * buttons match the row.
 */
const styles = StyleSheet.create({
  resting: { backgroundColor: darkGray[60] },
  waiting: { backgroundColor: darkGray[10] },
  open: { backgroundColor: darkGray[80] },
  content: { padding: 12 },
  actions: { height: '100%' },
  action: { minWidth: 72, borderRadius: 0, paddingHorizontal: 8, paddingVertical: 0 },
  actionContent: { alignItems: 'center', gap: 4 },
});
