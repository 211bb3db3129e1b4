/*
 * Fills the place of a list without rows with a centred column that holds either a delayed loader
 * or a picture above one line of text. The status chooses: loading shows the loader alone, a
 * failure shows the refresh error even if `text` is given, and otherwise `text` is used. The
 * component keeps no state, so the caller has to pass the current status.
 */
import { Image, type ImageStyle, type StyleProp, StyleSheet, useWindowDimensions } from 'react-native';
import searchPicture from '../../assets/illustrations/search.png';
import nothingPicture from '../../assets/no-matching-result.png';
import { t } from '../../i18n/translate';
import type { LoadStatus } from '../../store/LoadStatus';
import type { StackProps } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { DelayedLoader } from '../status/DelayedLoader';
import { Typography, type TypographyProps } from '../text/Typography';
import { TAB_BAR_HEIGHT } from '../theme/layoutSizes';
import { theme } from '../theme/theme';

type NoMatchingResultProps = Omit<StackProps, 'children'> & {
  /**
   * An empty string counts as missing, and the general message from the translations shows
   * instead.
   */
  text?: string;
  /** Only a list that has loaded is known to be empty */
  status?: LoadStatus;
  /**
   * Spread after the default colour, so a `color` in here wins.
   */
  textProps?: TypographyProps;
  illustration?: 'noMatchingResult' | 'search';
  /**
   * Merged after the default picture style, so it can change the width alone and keep the rest.
   */
  imageStyle?: StyleProp<ImageStyle>;
};

/** Placeholder for an empty list. `style` replaces the default height, background and bottom padding. */
export function NoMatchingResult({
  text,
  status = 'loaded',
  textProps,
  illustration = 'noMatchingResult',
  imageStyle,
  style,
  ...props
}: NoMatchingResultProps) {
  // The hook renders again when the window changes, so the default height follows a rotation: a
  // window 800 high gives a box of 480.
  const { height } = useWindowDimensions();
  return (
    <VStack
      alignItems="center"
      justifyContent="center"
      flexGrow={1}
      {...props}
      style={style ?? [styles.box, { height: 0.6 * height }]}
    >
      {status === 'loading' ? (
        <DelayedLoader />
      ) : (
        <>
          <Image
            source={illustration === 'search' ? searchPicture : nothingPicture}
            style={[styles.picture, imageStyle]}
          />
          <Typography color={theme.color.lightGray[200]} {...textProps}>
            {status === 'failed' ? t('PullToRefresh.error') : text || t('NoMatchingResult.nothingHere')}
          </Typography>
        </>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  box: { paddingBottom: TAB_BAR_HEIGHT, backgroundColor: theme.color.darkGray[200] },
  picture: { width: 80, height: 80, marginBottom: 16 },
});
