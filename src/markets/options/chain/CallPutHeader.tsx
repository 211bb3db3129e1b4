/*
 * Draws the column titles above a list of calls or puts. The two layouts mirror each other: calls
 * run from greeks over prices to the strike, puts from the strike over prices to greeks. Two of
 * the columns are buttons that flip flags held by the parent, and the strike title reverses the
 * sort order. The widths come from the same layout constants as those of the rows, so a change to
 * one side alone would move titles away from their figures.
 */
import { type ComponentRef, type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HStack } from '../../../design-system/layout/HStack';
import { Pressable } from '../../../design-system/press/Pressable';
import { Typography } from '../../../design-system/text/Typography';
import { globalStyles } from '../../../design-system/theme/globalStyles';
import { theme } from '../../../design-system/theme/theme';
import { OnboardingComponentIds } from '../../../design-system/tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../../../design-system/tour/useHandleOnboardingComponent';
import { t } from '../../../i18n/translate';
import {
  FLEX_BID_ASK_MARK_CELL_VALUE,
  FLEX_DELTA_COLUMN_VALUE,
  FLEX_GREEKS_CELL_VALUE,
  FLEX_MARK_COLUMN_VALUE,
  FLEX_STRIKE_CELL_VALUE,
  GREEKS_CELL_PUTS_PADDING_RIGHT,
  HEADER_HEIGHT,
} from '../chainLayout';
import { type StrikeOrder, StrikeTitle } from './StrikeTitle';

/**
 * The flags and their setters travel together from the owner of the state. The list passes the
 * flags on to its rows as well, so titles and figures switch in the same render.
 */
export interface ColumnSwitches {
  /** Shows volume and change of the last 24 hours in place of the deltas */
  is24hVolActive: boolean;
  setIs24hVolActive: (isActive: boolean) => void;
  /** Shows the open interest in place of vega and theta */
  isOpenActive: boolean;
  setIsOpenActive: (isActive: boolean) => void;
}

interface CallPutHeaderProps extends ColumnSwitches, StrikeOrder {
  type: 'calls' | 'puts';
  /** Linear options have no net delta */
  isLinear: boolean;
}

export function CallPutHeader({
  type,
  is24hVolActive,
  setIs24hVolActive,
  isOpenActive,
  setIsOpenActive,
  isLinear,
  ...order
}: CallPutHeaderProps) {
  // Attached by the strike title to the view around its arrows, and handed to the onboarding hook
  // so that it can refer to that view.
  const arrows = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.OPTIONS_SORTING, view: arrows });
  // The column elements are built once and then placed in either order below, so calls and puts
  // cannot differ in what a column does.
  const vegaTheta = <VegaThetaCol isOpenActive={isOpenActive} setIsOpenActive={setIsOpenActive} />;
  // A function rather than an element, since only puts need an extra style: their delta column is
  // followed by vega and theta and gets a right padding of 6.
  const deltaGamma = (style?: ViewStyle) => (
    <DeltaGammaCol
      is24hVolActive={is24hVolActive}
      setIs24hVolActive={setIs24hVolActive}
      isLinear={isLinear}
      style={style}
    />
  );
  // The divider stands on the side that faces the prices. For calls the strike is the last column,
  // so that is the left side; for puts it is the first, so it is the right.
  const strike = (
    <StrikeTitle
      {...order}
      texts={[t('CallPutHeader.strike'), t('CallPutHeader.dist')]}
      dividers={[type === 'calls' ? 'left' : 'right']}
      arrowsRef={arrows}
      style={styles.strike}
    />
  );
  if (type === 'calls') {
    return (
      <HStack alignItems="stretch" style={styles.row}>
        <View style={styles.greeks}>
          {vegaTheta}
          {deltaGamma()}
        </View>
        <AskBidCol />
        {strike}
      </HStack>
    );
  }
  return (
    <HStack alignItems="stretch" style={styles.row}>
      {strike}
      <AskBidCol />
      <View style={[styles.greeks, styles.putGreeks]}>
        {deltaGamma(styles.putDelta)}
        {vegaTheta}
      </View>
    </HStack>
  );
}

function SwitchLabel({ children }: { children: ReactNode }) {
  return (
    <Typography variant="helperTextSemiBold" color={theme.color.primary[200]} numberOfLines={1} style={styles.label}>
      {children}
    </Typography>
  );
}

/**
 * A press reports the opposite of the current flag and changes nothing here; the label follows
 * once the parent passes the new value. Open interest is a single figure, so one label replaces
 * two.
 */
function VegaThetaCol({ isOpenActive, setIsOpenActive }: Pick<ColumnSwitches, 'isOpenActive' | 'setIsOpenActive'>) {
  return (
    <Pressable
      role="button"
      touchHeight={HEADER_HEIGHT}
      onPress={() => setIsOpenActive(!isOpenActive)}
      style={[globalStyles.flex, styles.column]}
      testID="vega-column"
    >
      {isOpenActive ? (
        <SwitchLabel>{t('CallPutHeader.open')}</SwitchLabel>
      ) : (
        <>
          <SwitchLabel>{t('CallPutHeader.vega')}</SwitchLabel>
          <SwitchLabel>{t('CallPutHeader.theta')}</SwitchLabel>
        </>
      )}
    </Pressable>
  );
}

interface DeltaGammaColProps extends Pick<ColumnSwitches, 'is24hVolActive' | 'setIs24hVolActive'> {
  isLinear: boolean;
  style?: StyleProp<ViewStyle>;
}

function DeltaGammaCol({ is24hVolActive, setIs24hVolActive, isLinear, style }: DeltaGammaColProps) {
  // Points at the inner view around the labels and not at the whole button. That view is marked as
  // not collapsable because Android may otherwise drop a view that only does layout, leaving the
  // ref without a native view.
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.OPTIONS_COLUMN_SWITCH, view });
  // The labels have to keep the order of the two lines in the delta cell of the rows: volume above
  // change, or delta above net delta.
  const showLabels = () => {
    if (is24hVolActive) {
      return (
        <>
          <SwitchLabel>{t('CallPutHeader.24hVolume')}</SwitchLabel>
          <SwitchLabel>{t('CallPutHeader.24hChange')}</SwitchLabel>
        </>
      );
    }
    // Linear options get only the first label, just as their rows leave out the second figure.
    return (
      <>
        <SwitchLabel>{`Δ|${t('CallPutHeader.delta')}`}</SwitchLabel>
        {!isLinear && <SwitchLabel>{t('CallPutHeader.ndelta')}</SwitchLabel>}
      </>
    );
  };
  return (
    <Pressable
      role="button"
      touchHeight={HEADER_HEIGHT}
      onPress={() => setIs24hVolActive(!is24hVolActive)}
      style={[styles.delta, styles.column, style]}
      testID="delta-column"
    >
      <View ref={view} collapsable={false} style={styles.column}>
        {showLabels()}
      </View>
    </Pressable>
  );
}

/**
 * Bid, mark and ask keep this order for calls and puts alike; only the columns around them are
 * mirrored. Bid is aligned right, towards the mark.
 */
function AskBidCol() {
  // The const assertion keeps the variant as a literal type; as a plain string it would not fit a
  // property that accepts only certain names.
  const label = { variant: 'body4', color: theme.color.lightGray[100] } as const;
  return (
    <HStack style={styles.prices}>
      <Typography {...label} style={[globalStyles.flex, globalStyles.textAlignRight]}>
        {t('CallPutHeader.bid')}
      </Typography>
      <Typography {...label} style={styles.mark}>
        {t('CallPutHeader.mark')}
      </Typography>
      <Typography {...label} style={globalStyles.flex}>
        {t('CallPutHeader.ask')}
      </Typography>
    </HStack>
  );
}

/**
 * The delta column has a flex share of its own within the greeks. Puts also have a right padding
 * on the whole group, taken from the same constant as in the rows.
 */
const styles = StyleSheet.create({
  row: { height: HEADER_HEIGHT, paddingVertical: 4, backgroundColor: theme.color.darkGray[60] },
  greeks: { flex: FLEX_GREEKS_CELL_VALUE, flexDirection: 'row' },
  putGreeks: { paddingRight: theme.space(GREEKS_CELL_PUTS_PADDING_RIGHT) },
  column: { alignItems: 'flex-end', justifyContent: 'center' },
  delta: { flex: FLEX_DELTA_COLUMN_VALUE },
  putDelta: { paddingRight: 6 },
  label: { marginTop: -2 },
  prices: { flex: FLEX_BID_ASK_MARK_CELL_VALUE },
  mark: { flex: FLEX_MARK_COLUMN_VALUE, textAlign: 'center' },
  strike: { flex: FLEX_STRIKE_CELL_VALUE },
});
