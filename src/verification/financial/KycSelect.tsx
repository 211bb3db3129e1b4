/*
 * Adapts numeric and boolean answers to `BottomSheetSelect`. A list of codes travels through it as
 * one comma-separated string and a yes or no as `'true'` or `'false'`, and the `onChange` handlers
 * turn these back into the types that the form holds.
 */
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import { t } from '../../i18n/translate';
import type { KycListOption } from '../questionnaire/verificationLists';

type FieldProps = { onBlur?: () => void; isInvalid?: boolean; errorText?: string; isDisabled?: boolean };

type ListProps = FieldProps & {
  /** The prefix of the question's message ids. */
  name:
    | 'AccountPurposeSelect'
    | 'SourceOfFundsSelect'
    | 'NetWorthSelect'
    | 'SourceOfWealthSelect'
    | 'AnnualIncomeSelect'
    | 'DepositAmountSelect'
    | 'EmploymentStatusSelect'
    | 'JobIndustrySelect';
  /** The question is hidden if there are none. */
  options: readonly KycListOption[];
};

/**
 * Each name in `ListProps` needs a message ending in `.title` and one in `.inputLabel`, as the ids
 * are put together here. The question doubles as the description.
 */
const textsOf = (name: ListProps['name']) => {
  const question = t(`${name}.inputLabel`);
  return { title: t(`${name}.title`), inputLabel: question, description: question, testID: name };
};

type KycSelectProps = ListProps & { value?: number; onChange: (code: number) => void };

/** A question with a single answer from the exchange's list. */
export function KycSelect({ name, options, ...props }: KycSelectProps) {
  if (options.length === 0) return null;
  return <BottomSheetSelect {...props} {...textsOf(name)} options={[...options]} preSelectValue={false} />;
}

/**
 * The codes [3, 12] go in as `'3,12'` and come back as [3, 12]. An empty string needs its own
 * case, because splitting it gives one empty part, which `Number` would turn into the code 0.
 */
type KycMultiSelectProps = ListProps & { value?: number[]; onChange: (codes: number[]) => void };

/** A question with several answers from the exchange's list. */
export function KycMultiSelect({ name, options, value, onChange, ...props }: KycMultiSelectProps) {
  if (options.length === 0) return null;
  return (
    <BottomSheetSelect<number>
      {...props}
      {...textsOf(name)}
      options={[...options]}
      multiselect
      withCheckboxes
      value={value?.join(',')}
      onChange={(codes) => onChange(codes ? codes.split(',').map(Number) : [])}
    />
  );
}

type YesNoSelectProps = FieldProps & {
  title: string;
  question: string;
  description?: string;
  value?: boolean;
  onChange: (isYes: boolean) => void;
  testID: string;
};

/**
 * An undefined `value` stays undefined, so an open question is not mistaken for a no. Without a
 * description, the question is repeated in its place.
 */
export const YesNoSelect = ({ question, description = question, value, onChange, ...props }: YesNoSelectProps) => (
  <BottomSheetSelect
    {...props}
    inputLabel={question}
    description={description}
    options={[
      { value: 'true', label: t('CompanyDirectorSelect.yes') },
      { value: 'false', label: t('CompanyDirectorSelect.no') },
    ]}
    preSelectValue={false}
    value={value?.toString()}
    onChange={(answer) => onChange(answer === 'true')}
  />
);
