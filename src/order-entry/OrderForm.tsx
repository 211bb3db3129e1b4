import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { FutureOrderForm } from './FutureOrderForm';
import { IsProductDisabledProvider } from './IsProductDisabledProvider';

type Props = { instrumentName: string; initialPrice?: number; initialAmount?: number };

/** The order form of any instrument. What one user has entered there, another one doesn't find. */
export function OrderForm(props: Props) {
  const userId = useAppSelector(userIdSelector);
  return (
    <IsProductDisabledProvider instrumentName={props.instrumentName}>
      <FutureOrderForm key={`${userId} ${props.instrumentName}`} {...props} />
    </IsProductDisabledProvider>
  );
}
