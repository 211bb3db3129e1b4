import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { FutureOrderForm } from './FutureOrderForm';
import { IsProductDisabledProvider } from './IsProductDisabledProvider';
import { OptionOrderForm } from './OptionOrderForm';

type Props = { instrumentName: string; initialPrice?: number; initialAmount?: number };

/** The order form of any instrument. What one user has entered there, another one doesn't find. */
export function OrderForm(props: Props) {
  const { instrumentName } = props;
  const userId = useAppSelector(userIdSelector);
  const isOption =
    ZolvantTypes.isOptionInstrument(instrumentName) || ZolvantTypes.isOptionComboInstrument(instrumentName);
  const Form = isOption ? OptionOrderForm : FutureOrderForm;
  return (
    <IsProductDisabledProvider instrumentName={instrumentName}>
      <Form key={`${userId} ${instrumentName}`} {...props} />
    </IsProductDisabledProvider>
  );
}
