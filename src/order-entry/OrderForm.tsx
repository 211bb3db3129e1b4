import { useState } from 'react';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { FutureOrderForm } from './FutureOrderForm';
import { IsProductDisabledProvider } from './IsProductDisabledProvider';
import { OptionOrderForm } from './OptionOrderForm';

type Props = { instrumentName: string; initialPrice?: number; initialAmount?: number };

/**
 * The order form of any instrument. What one user has entered there, another one doesn't find. A visitor who logs in
 * finds it as he left it.
 */
export function OrderForm(props: Props) {
  const { instrumentName } = props;
  const departures = useDepartures();
  const isOption =
    ZolvantTypes.isOptionInstrument(instrumentName) || ZolvantTypes.isOptionComboInstrument(instrumentName);
  const Form = isOption ? OptionOrderForm : FutureOrderForm;
  return (
    <IsProductDisabledProvider instrumentName={instrumentName}>
      <Form key={`${departures} ${instrumentName}`} {...props} />
    </IsProductDisabledProvider>
  );
}

/** How many users have gone since the form was opened. */
function useDepartures(): number {
  const userId = useAppSelector(userIdSelector);
  const [last, setLast] = useState({ userId, departures: 0 });
  if (userId === last.userId) return last.departures;
  const departures = last.departures + (last.userId ? 1 : 0);
  setLast({ userId, departures });
  return departures;
}
