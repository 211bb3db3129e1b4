import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { BottomMenu } from '../../design-system/header/BottomMenu';
import { HStack } from '../../design-system/layout/HStack';
import { t } from '../../i18n/translate';
import { type CategoryFilter, ComboBooksCategorySelect } from './ComboBooksCategorySelect';

type Props = { selectedCategory: CategoryFilter; setSelectedCategory: (category: CategoryFilter) => void };

export const ComboBookListFilterBar = ({ selectedCategory, setSelectedCategory }: Props) => (
  <BottomMenu>
    <HStack justifyContent="space-between" style={styles.bar}>
      <ComboBooksCategorySelect value={selectedCategory} onChange={setSelectedCategory} />
      <Button small icon="plus" typographyVariant="body3Bold">
        {t('comboBooks.combo')}
      </Button>
    </HStack>
  </BottomMenu>
);

const styles = StyleSheet.create({ bar: { paddingTop: 8, paddingBottom: 16 } });
