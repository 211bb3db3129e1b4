import { useChangeCount } from '../live/useChangeCount';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { FutureOrderForm } from './FutureOrderForm';
import { OptionOrderForm } from './OptionOrderForm';

type Props = { instrumentName: string; initialPrice?: number; initialAmount?: number };

/**
 * The order form of any instrument. It is cleared when the user changes, but keeps its entries when a visitor logs in.
 */
export function OrderForm(props: Props) {
  const { instrumentName } = props;
  const departures = useChangeCount(useAppSelector(userIdSelector), (before) => before !== 0);
  const isOption =
    ZolvantTypes.isOptionInstrument(instrumentName) || ZolvantTypes.isOptionComboInstrument(instrumentName);
  const Form = isOption ? OptionOrderForm : FutureOrderForm;
  return <Form key={`${departures} ${instrumentName}`} {...props} />;
}
