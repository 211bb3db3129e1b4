/*
 * Draws a bordered box with a warning icon beside a title and three numbered statements. The
 * currency is inserted into the second statement alone; whether the box is needed is decided by
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

/**
 * Shared by the icon and the title, so that the two keep the same colour.
 */
const color = theme.color.attention[200];

/** Warns about the ways to lose ERC-20 tokens in a deposit. */
export const DepositERCWarning = ({ currency }: { currency: string }) => (
  <View style={styles.box}>
    <HStack space={1} alignItems="flex-start">
      <Icon name="warning" size={20} color={color} />
      <VStack space={1} style={styles.texts}>
        <Typography variant="body3Bold" color={color}>{`${t('DepositERCWarning.title')}:`}</Typography>
        <Typography variant="body3">{`1. ${t('DepositERCWarning.statement1')}`}</Typography>
        <Typography variant="body3">{`2. ${t('DepositERCWarning.statement2', { currency })}`}</Typography>
        <Typography variant="body3">{`3. ${t('DepositERCWarning.statement3')}`}</Typography>
      </VStack>
    </HStack>
  </View>
);

/**
 * flexShrink lets the text column give way beside the icon, so long statements wrap inside the box
 * instead of running past its edge.
 */
const styles = StyleSheet.create({
  box: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: theme.color.darkGray[20],
    borderRadius: 8,
  },
  texts: { flexShrink: 1 },
});
