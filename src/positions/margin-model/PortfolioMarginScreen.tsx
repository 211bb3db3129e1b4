/*
 * Lets an account with write access switch its margin model and compare its margins under the
 * selectable models; other accounts see just the name of the active model. The switch is handled
 * by PortfolioMarginSelect, while the tables come from useMarginTables and are drawn as one card
 * per model. The active model is read from the store, so a change there reorders and recolours the
 * cards without any state in this screen.
 */
import { StyleSheet } from 'react-native';
import { buildSettings } from '../../config/buildSettings';
import { Column } from '../../design-system/layout/Column';
import { HStack } from '../../design-system/layout/HStack';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Screen } from '../../design-system/screen/Screen';
import { Link } from '../../design-system/text/Link';
import { NestedTextContainer } from '../../design-system/text/NestedTextContainer';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { marginModelSelector } from '../../store/selectors/userSelectors';
import { getFullMarginModelName, marginModelsToSelect } from './marginModels';
import { PortfolioMarginSelect } from './PortfolioMarginSelect';
import { PortfolioMarginTableCard } from './PortfolioMarginTableCard';
import { useMarginTables } from './useMarginTables';

export function PortfolioMarginScreen() {
  // Write access decides the whole layout, but the hooks below run in either case, because hooks
  // must be called in the same order on every render.
  const { account } = useAccountScopes();
  // Also puts its own card first. The comparator only tells active from not active, and sorting is
  // stable, so the others keep their order: A, B, C with C active becomes C, A, B. The list is
  // copied first because sort works in place and the list is shared with PortfolioMarginSelect.
  const activeModel = useAppSelector(marginModelSelector);
  // While tables is undefined, status feeds the placeholder instead of the cards. The refresh
  // button calls reload and does not wait for its promise.
  const { tables, status, reload } = useMarginTables();
  return (
    <Screen>
      <ScrollView>
        {account.write ? (
          <Column space={3}>
            <VStack space={1}>
              <Typography variant="h6">{t('PortfolioMarginScreen.switchMargin')}</Typography>
              <PortfolioMarginSelect />
            </VStack>
            <NestedTextContainer>
              <Typography color={theme.color.lightGray[100]}>{`${t('PortfolioMarginScreen.marginInfo')} `}</Typography>
              <Link variant="body1" onPress={() => void openLink(`mailto:${buildSettings.supportEmail}`)}>
                {buildSettings.supportEmail}
              </Link>
            </NestedTextContainer>
            <VStack space={1.5}>
              <HStack justifyContent="space-between">
                <Typography variant="h6">{t('PortfolioMarginScreen.marginCalculations')}</Typography>
                <Pressable
                  biggerHitbox
                  touchHeight={44}
                  role="button"
                  aria-label={t('PortfolioMarginScreen.refresh')}
                  onPress={() => void reload()}
                >
                  <Icon name="refresh" size={20} />
                </Pressable>
              </HStack>
              {!tables && <NoMatchingResult status={status} style={styles.missing} />}
              {[...marginModelsToSelect]
                .sort((a, b) => Number(b === activeModel) - Number(a === activeModel))
                .map((model) => {
                  // Undefined until the tables exist, and also for a model without a table of its
                  // own; then no card is drawn.
                  const table = tables?.[model];
                  return (
                    table && (
                      <PortfolioMarginTableCard
                        key={model}
                        marginModel={model}
                        {...table}
                        style={model === activeModel && styles.active}
                      />
                    )
                  );
                })}
            </VStack>
          </Column>
        ) : (
          <Column space={1}>
            <Typography>{t('PortfolioMarginScreen.activeMarginType')}</Typography>
            <Typography variant="h5">{getFullMarginModelName(activeModel)}</Typography>
          </Column>
        )}
      </ScrollView>
    </Screen>
  );
}

/**
 * The active background replaces the card's own, since the card applies the style it is given
 * after its own. The fixed height keeps room for the placeholder.
 */
const styles = StyleSheet.create({
  active: { backgroundColor: theme.color.darkGray[80] },
  missing: { height: 240 },
});
