import { useAppSelector } from '../../store/hooks';
import { accountSummariesSelector } from '../../store/selectors/userSelectors';

export const useHasImpliedEquity = (): boolean =>
  useAppSelector((state) => Object.values(accountSummariesSelector(state)).some(({ implied }) => implied));

/** Whether the account's equity includes funds held by third parties. */
export const useHasExternalEquity = (): boolean =>
  useAppSelector((state) =>
    Object.values(accountSummariesSelector(state)).some(({ external_equity_details }) => external_equity_details),
  );
