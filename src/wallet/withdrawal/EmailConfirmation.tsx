/*
 * Draws a fixed row with an e-mail icon and a sentence in two weights; it keeps no state and
 * checks nothing, so the caller decides when it is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../design-system/press/Icon';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

const { attention, darkGray } = theme.color;

/** Says that withdrawals to the chosen address must be confirmed by e-mail. */
export const EmailConfirmation = () => (
  <View style={styles.box} testID="email-confirmation">
    <Icon name="email" size={20} color={darkGray[200]} />
    <NestedTextContainer style={styles.text}>
      <Typography variant="body3Bold" color={darkGray[200]}>
        {`${t('EmailConfirmation.requiredConfirmation1')} `}
      </Typography>
      <Typography variant="body3" color={darkGray[200]}>
        {t('EmailConfirmation.requiredConfirmation2')}
      </Typography>
    </NestedTextContainer>
  </View>
);

/**
 * The text takes the width that the icon, the gap and the padding leave, so a long translation
 * wraps inside the box instead of running past its edge.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: attention[200],
  },
  text: { flex: 1 },
});
