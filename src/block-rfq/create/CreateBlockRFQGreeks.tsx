/*
 * Feeds the valid legs of the builder to the live data hook as a single block and shows what comes
 * back: greeks in two columns if the structure contains options, and below them the mark price.
 * The hedge isn't part of that block, so the figures describe the structure alone. Until data
 * arrives the greeks are left out.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { StructurePrice } from '../cards/StructurePrice';
import { getGreekTexts } from '../getGreekTexts';
import { useBlockGreeksAndTickers } from '../live/useBlockGreeksAndTickers';

const grey = theme.color.lightGray[200];

/** The live greeks and mark price of the structure. */
export function CreateBlockRFQGreeks() {
  // The hedge leg has one use here: its presence adds the caption saying that the greeks belong to
  // the main structure.
  const { validLegs, hedgeLeg } = useBlockRfqBuilderContext();
  // Memoized so that the hook gets the same array until the legs change, not a new one on each
  // render.
  const blocks = useMemo(() => [{ legs: validLegs }], [validLegs]);
  // One block went in, so its result is the first. The empty object covers a result that isn't
  // there yet; mark is then undefined, which StructurePrice is typed to take.
  const { greeks, mark } = useBlockGreeksAndTickers(blocks).blocks[0] ?? {};
  const texts = greeks && getGreekTexts(greeks);
  const names = validLegs.map(({ instrument_name }) => instrument_name);
  // One option among the legs is enough to show the greeks; a structure of futures shows just its
  // mark price. The row for net delta is dropped as soon as one leg is a linear option.
  const hasOptions = names.some(ZolvantTypes.isOptionInstrument);

  return (
    <VStack space={1}>
      <HorizontalDivider />
      {hasOptions && texts && (
        <>
          {hedgeLeg && (
            <Typography variant="body4" color={grey}>
              {t('CreateBlockRFQGreeks.mainStructure')}
            </Typography>
          )}
          <HStack space={3} alignItems="flex-start">
            <VStack space={0.5} style={styles.column}>
              <Greek {...texts.delta} />
              {!names.some(ZolvantTypes.isLinearOptionInstrument) && <Greek {...texts.netDelta} />}
              <Greek {...texts.gamma} />
            </VStack>
            <VStack space={0.5} style={styles.column}>
              <Greek {...texts.vega} />
              <Greek {...texts.theta} />
              <Greek {...texts.rho} />
            </VStack>
          </HStack>
          <HorizontalDivider />
        </>
      )}
      <HStack justifyContent="space-between">
        <Typography variant="body3" color={grey}>
          {t('CreateBlockRFQGreeks.markPrice')}
        </Typography>
        <View testID="rfq-mark">
          <StructurePrice legs={validLegs} price={mark} typographyVariant="body3Bold" iconSize={12} />
        </View>
      </HStack>
    </VStack>
  );
}

/**
 * Takes label and value as ready text, so that an entry of getGreekTexts can be spread into it.
 */
const Greek = ({ label, value }: { label: string; value: string }) => (
  <HStack justifyContent="space-between">
    <Typography variant="body4" color={grey}>
      {label}
    </Typography>
    <Typography variant="body4Bold">{value}</Typography>
  </HStack>
);

/**
 * Equal flex gives both columns of greeks the same width, however long their values are.
 */
const styles = StyleSheet.create({ column: { flex: 1 } });
