/*
 * Shows the exchange's total volume and its clock in a card, with a button that opens the details
 * in a drawer. The volumes are read once here and handed to the drawer, so the card and the
 * details agree. The only state of its own is whether the drawer is open.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import background from '../../assets/HomeFooterBackground.jpg';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { PictureBackground } from '../../design-system/layout/PictureBackground';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { HomeFooterDrawer } from './HomeFooterDrawer';
import { PlatformTime } from './PlatformTime';
import { useTradingVolumes } from './useTradingVolumes';

/** The exchange's trading volume and time. */
export const HomeFooter = memo(function HomeFooter() {
  // The sums are undefined until both volumes and prices are known, so totalVolume can reach the
  // number component without a value.
  const volumes = useTradingVolumes();
  const [isOpen, setIsOpen] = useState(false);

  // PlatformTime keeps its ticking state to itself, so each second renders only that text and not
  // the card. The drawer gets an element of its own, which has a separate timer while it is
  // mounted.
  return (
    <PictureBackground source={background} radius={16} style={styles.card}>
      <VStack space={1} style={styles.content}>
        <Typography variant="body3">{`${t('HomeFooter.totalVolume')}:`}</Typography>
        <Numbergraphy
          testID="total-volume"
          variant="h3"
          color={theme.color.primary[200]}
          value={volumes.totalVolume}
          unit="USD"
          decimals={0}
        />
        <HStack justifyContent="space-between" space={1}>
          <Typography variant="body3" style={styles.time}>
            {`${t('HomeFooter.platformTime')}: `}
            <Typography variant="body3SemiBold">
              <PlatformTime />
            </Typography>
          </Typography>
          <Button small variant="secondary" typographyVariant="body3Bold" onPress={() => setIsOpen(true)}>
            {t('HomeFooter.viewDetails')}
          </Button>
        </HStack>
      </VStack>
      <HomeFooterDrawer
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        platformTime={<PlatformTime />}
        volumes={volumes}
      />
    </PictureBackground>
  );
});

/**
 * The time may shrink, so that a long translation wraps instead of pushing the button out of the
 * row.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 12, borderRadius: 16, ...theme.shadows.medium },
  content: { padding: 16 },
  time: { flexShrink: 1 },
});
