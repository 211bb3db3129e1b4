import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { BuySellButtons, type BuySellButtonsProps } from '../buttons/BuySellButtons';
import { MarginsSection } from './MarginsSection';

export type FutureMarginSectionProps = BuySellButtonsProps & {
  /** The limit price or, without one, the mark price */
  orderPrice: number | null | undefined;
};

/** The bottom of the form for futures and spot pairs: the button and, for futures, the margin. */
export const BuySellFutureMarginSection = ({
  orderPrice,
  onPositionPress,
  ...buttons
}: FutureMarginSectionProps & { onPositionPress: (amount: number) => void }) => (
  <>
    <BuySellButtons {...buttons} />
    {!ZolvantTypes.isSpotInstrument(buttons.orderSpec.instrument_name) && (
      <MarginsSection
        instrumentName={buttons.orderSpec.instrument_name}
        orderAmount={buttons.orderSpec.amount || 0}
        orderPrice={orderPrice}
        direction={buttons.direction}
        onPositionPress={onPositionPress}
      />
    )}
  </>
);
