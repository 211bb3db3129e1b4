/*
 * Shows a list of headlines that starts with five rows and grows to as many as twenty when the
 * link below it is pressed. The hook is asked for the full twenty from the start, so expanding
 * loads nothing and only changes how much of the array is rendered. The expanded state lives in
 * the component and starts out collapsed on each mount.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { dayjs } from '../../platform/dates/dayjs';
import { openLink } from '../../platform/links/links';
import { type NewsItem, useNews } from '../useNews';

/**
 * With 12 loaded items the list shows 5 and, once expanded, all 12. slice accepts shorter arrays,
 * so 3 items look the same in both states.
 */
const COLLAPSED_COUNT = 5;
const COUNT = 20;

/** The latest headlines, which open their articles in the browser. */
export const News = memo(function News() {
  const { newsItems } = useNews(COUNT);
  const [isExpanded, setIsExpanded] = useState(false);

  return (
    <VStack testID="news">
      <Typography variant="h6" role="heading" style={styles.title}>
        {t('News.latestNews')}
      </Typography>
      {newsItems.slice(0, isExpanded ? COUNT : COLLAPSED_COUNT).map((item) => (
        <Headline key={item.id} {...item} />
      ))}
      <Link
        accessibilityRole="button"
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        style={styles.more}
      >
        {isExpanded ? t('News.showLess') : t('News.showMore')}
      </Link>
    </VStack>
  );
});

/**
 * An item without a url gets no press handler, and one without a date shows no age. The age is
 * counted from exchangeNow() and not from the device's clock, so it doesn't depend on how the user
 * has set the time.
 */
const Headline = ({ title, sourceName, date, url }: NewsItem) => (
  <Pressable role="link" blockSwipe onPress={url ? () => void openLink(url) : undefined} style={styles.item}>
    <Typography variant="body1Bold">{title.trimStart()}</Typography>
    <HStack space={1}>
      <Typography variant="body3" color={theme.color.primary[200]}>
        {sourceName}
      </Typography>
      <Typography variant="body3" color={theme.color.lightGray[200]}>
        {date && dayjs(date).from(exchangeNow())}
      </Typography>
    </HStack>
  </Pressable>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingBottom: 8 },
  item: {
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[40],
  },
  more: { alignSelf: 'center', padding: 16 },
});
