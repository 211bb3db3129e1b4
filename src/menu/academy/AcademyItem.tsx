/*
 * Draws one article as a pressable row, with its picture on the left and the title, description,
 * creator and date on the right. Title and description are cut after two lines, which limits the
 * height of a row.
 */
import { Image, StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { NewsItem } from '../../home/useNews';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { openLink } from '../../platform/links/links';

const grey = theme.color.lightGray[200];

/** An article, which opens in the browser. */
export function AcademyItem({ item }: { item: NewsItem }) {
  const formatLocal = useLocalFormat();
  const { url, featuredImage, title, description, creator, date } = item;
  // An article without a url still gets its row, but pressing it opens nothing.
  return (
    <Pressable role="link" onPress={url ? () => void openLink(url) : undefined} testID="academy-item">
      <HStack space={1.5} alignItems="flex-start" style={styles.row}>
        <View style={styles.frame}>
          {featuredImage && <Image source={{ uri: featuredImage }} resizeMode="cover" style={styles.picture} />}
        </View>
        <VStack space={0.5} style={styles.texts}>
          <Typography variant="body1Bold" numberOfLines={2}>
            {title}
          </Typography>
          <Typography variant="body3" color={theme.color.lightGray[80]} numberOfLines={2}>
            {description}
          </Typography>
          <HStack justifyContent="space-between" space={1}>
            <Typography variant="body3" color={theme.color.primary[200]} numberOfLines={1} style={styles.creator}>
              {creator}
            </Typography>
            <Typography variant="body4" color={grey}>
              {date && formatLocal(date, 'YYYY-MM-DD')}
            </Typography>
          </HStack>
        </VStack>
      </HStack>
    </Pressable>
  );
}

/**
 * The picture is larger than its frame, which hides the rest: of 180 by 100, the right 60 and the
 * bottom 20 are cut off. The frame's size and colour hold the place when there is no picture. The
 * flex on the texts limits them to the width beside the frame, and flexShrink lets a long creator
 * shorten so that the date keeps its room.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 12 },
  frame: { width: 120, height: 80, borderRadius: 8, overflow: 'hidden', backgroundColor: theme.color.darkGray[80] },
  picture: { width: 180, height: 100 },
  texts: { flex: 1 },
  creator: { flexShrink: 1 },
});
