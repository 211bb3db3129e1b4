import type { MarginModel } from '../../api-client/types/account';
import { t } from '../../i18n/translate';

/** The models that the account can be switched to, in display order. */
export const marginModelsToSelect = ['cross_sm', 'cross_pm', 'segregated_sm', 'segregated_pm'] as const;

const NAMES = {
  cross_pm: 'MarginModelName.crossPM',
  segregated_pm: 'MarginModelName.segregatedPM',
  cross_sm: 'MarginModelName.crossSM',
  segregated_sm: 'MarginModelName.segregatedSM',
  legacy_pm: 'MarginModelName.legacyPM',
} as const;

/** Empty for an unknown model, and until the account's own has loaded. */
export const getFullMarginModelName = (model: MarginModel | undefined): string => {
  const name = model && NAMES[model];
  return name ? t(name) : '';
};

export const isSegregated = (model: MarginModel): boolean => model.startsWith('segregated');

/** Whether both have the same pools: one for all coins, or one for each. */
export const haveSamePools = (a: MarginModel, b: MarginModel): boolean => a.split('_')[0] === b.split('_')[0];
