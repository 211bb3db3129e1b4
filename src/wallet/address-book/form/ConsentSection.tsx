/*
 * Shows the confirmation checkbox and, on request, one above it for saving the address in the
 * book. The checked states live with the caller: a press calls a toggle, and the new state comes
 * back as a prop.
 */
import { StyleSheet, View } from 'react-native';
import { CheckboxPicture } from '../../../design-system/buttons/Checkbox';
import { VStack } from '../../../design-system/layout/VStack';
import { Pressable } from '../../../design-system/press/Pressable';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';

type ConsentSectionProps = {
  isConsentGiven: boolean;
  toggleIsConsentGiven: () => void;
  /** Also offers to save the address in the address book. */
  isShowingAddToBook?: boolean;
  isAddToBookToggled?: boolean;
  /**
   * Needed along with `isShowingAddToBook`: if either is missing, the row is left out rather than
   * shown without effect.
   */
  toggleIsAddToBookToggled?: () => void;
};

export const ConsentSection = ({
  isConsentGiven,
  toggleIsConsentGiven,
  isShowingAddToBook,
  isAddToBookToggled = false,
  toggleIsAddToBookToggled,
}: ConsentSectionProps) => (
  <VStack space={2}>
    {isShowingAddToBook && toggleIsAddToBookToggled && (
      <Row
        text={t('DepositMissingInfoDrawer.addToBook')}
        isChecked={isAddToBookToggled}
        onPress={toggleIsAddToBookToggled}
        testID="address-form.add-to-book"
      />
    )}
    <Row
      text={t('AddWithdrawalAddressScreen.infoConfirmed')}
      isChecked={isConsentGiven}
      onPress={toggleIsConsentGiven}
      testID="address-form.consent"
    />
  </VStack>
);

type RowProps = { text: string; isChecked: boolean; onPress: () => void; testID: string };

/**
 * The whole row is the checkbox, text included, so role and checked state sit on the `Pressable`;
 * the picture gets no press handler here.
 */
const Row = ({ text, isChecked, onPress, testID }: RowProps) => (
  <Pressable role="checkbox" aria-checked={isChecked} onPress={onPress} style={styles.row} testID={testID}>
    <View style={styles.box}>
      <CheckboxPicture isChecked={isChecked} isLarge />
    </View>
    <Typography variant="body3" style={styles.text}>
      {text}
    </Typography>
  </Pressable>
);

/**
 * The text takes the remaining width, so a long one wraps beside the box instead of running out of
 * the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  box: { paddingTop: 2 },
  text: { flex: 1 },
});
