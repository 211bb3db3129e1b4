/*
 * Renders the button that opens a strategy drawer and, once a strategy is chosen, moves on to the
 * create screen with that choice. A single local flag drives the drawer: pressing the button sets
 * it, and both closing and choosing clear it. The button is disabled while the account scopes lack
 * write access to Block RFQs.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../design-system/buttons/Button';
import { HStack } from '../design-system/layout/HStack';
import { Icon } from '../design-system/press/Icon';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { Screens, useAppNavigation } from '../navigation/routes';
import { useAccountScopes } from '../session/useAccountScopes';
import { StrategySelectDrawer } from './summaries/StrategySelectDrawer';

/**
 * Passed to the drawer as is, so each entry has to be spelled exactly like a strategy name.
 */
const DISABLED_STRATEGIES = ['Cross Currency Spread'];

const color = theme.color.darkGray[200];

/** Starts a new RFQ by asking for its strategy. */
export function CreateRFQButton() {
  const navigation = useAppNavigation();
  const { blockRfq } = useAccountScopes();
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <>
      <Button xsmall isDisabled={!blockRfq.write} onPress={() => setIsChoosing(true)} testID="create-rfq">
        <HStack space={0.5} style={styles.label}>
          <Icon name="plus" size={20} color={color} />
          <Typography variant="body3Bold" color={color}>
            {t('CreateRFQButton.rfq')}
          </Typography>
        </HStack>
      </Button>
      <StrategySelectDrawer
        isOpen={isChoosing}
        disabledStrategies={DISABLED_STRATEGIES}
        onClose={() => setIsChoosing(false)}
        onChange={(strategy) => {
          // Cleared before navigating because this component can stay mounted below the new
          // screen, where the flag would still hold the drawer open.
          setIsChoosing(false);
          navigation.navigate(Screens.CreateBlockRFQScreen, { strategy });
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ label: { paddingRight: 4 } });
