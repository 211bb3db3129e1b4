/*
 * Loads articles through useNews and lists them as AcademyItem rows in a scroll view.
 */
import { ScrollView } from '../../design-system/layout/ScrollView';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Screen } from '../../design-system/screen/Screen';
import { useNews } from '../../home/useNews';
import { AcademyItem } from './AcademyItem';

const COUNT = 20;
const REFRESH_MS = 1000;

/** The exchange's articles about trading. */
export function ZolvantAcademy() {
  // loadStatus matters only while there are no articles: NoMatchingResult then gets it and stands
  // in for the list. Once there are items, a later status doesn't replace them.
  const { newsItems, loadStatus } = useNews(COUNT, REFRESH_MS, '/v1/insights', true);
  return (
    <Screen>
      <ScrollView>
        <VStack space={2}>
          {newsItems.length === 0 && <NoMatchingResult status={loadStatus} />}
          {newsItems.map((item) => (
            <AcademyItem key={item.id} item={item} />
          ))}
        </VStack>
      </ScrollView>
    </Screen>
  );
}
