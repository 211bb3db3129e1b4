/*
 * Checks the tax schema without rendering anything, by comparing the errors it finds, by path,
 * with the expected ones. The first table varies a single residence to cover the rules for a
 * missing number, and the second covers the rules that link the lists and the signature.
 */
import type { TaxResidence } from '../../api-client/types/verification';
import { findErrors } from '../questionnaire/Schema';
import { getStepSchema, type TaxAnswers } from './getStepSchema';

/**
 * Returns the codes untranslated, so the expectations don't depend on any wording.
 */
const schema = getStepSchema((code) => code);
/**
 * Without a name, each filled list would add a signature error to the result.
 */
const signed = { carf_crs_signature: { name: 'Ann Lee' } };
/**
 * The types leave out null, but stored answers may contain it, hence the cast.
 */
const NULL = null as unknown as undefined;

test.each<[string, Partial<TaxResidence>, string | undefined]>([
  ['a number', { tin: '12', no_tin_reason: 2 }, undefined],
  ['blanks', { tin: '  ' }, 'TIN_REQUIRED'],
  ['a pending number', { no_tin_reason: 2 }, 'TIN_PENDING'],
  ['a number that was refused', { no_tin_reason: 3 }, 'TIN_NOT_ISSUED'],
  ['a country that issues none', { country: 'BMU', no_tin_reason: 1 }, undefined],
  ['a country that does issue them', { country: 'JPN', no_tin_reason: 1 }, 'COUNTRY_NOT_EXEMPT_FROM_ISSUING_TIN'],
  ['a country that requires none', { country: 'AUS', no_tin_reason: 4 }, undefined],
  ['a country that does require one', { country: 'ARE', no_tin_reason: 4 }, 'COUNTRY_NOT_EXEMPT_FROM_REQUIRING_TIN'],
  ['an unknown reason', { no_tin_reason: 5 }, 'TIN_REQUIRED'],
  ['null as the reason', { tin: '12', no_tin_reason: NULL }, 'TIN_REQUIRED'],
])('a tax residence with %s', (_, row, error) => {
  // Each case overrides a Dutch residence with an empty number. "A pending number", for instance,
  // becomes NLD, '' and reason 2.
  const answers = { ...signed, carf_crs_tins: [{ country: 'NLD', tin: '', ...row }] };
  expect(findErrors(schema, answers)).toEqual(error ? { 'carf_crs_tins.0.tin': error } : {});
});

const explained = [{ country: 'JPN', reason: 1, explanation: 'Moved' }] as const;
const residence = { country: 'NLD', tin: '12' };

// An absent list of residences passes if there are explanations, whereas an empty list doesn't.
// With no lists at all, no signature is asked for.
test.each<[string, TaxAnswers, object]>([
  ['nothing', {}, { carf_crs_tins: 'AT_LEAST_ONE_TIN_REQUIRED' }],
  ['only explanations', { ...signed, carf_crs_tin_indicia: [...explained] }, {}],
  [
    'explanations and an empty list',
    { ...signed, carf_crs_tins: [], carf_crs_tin_indicia: [...explained] },
    { carf_crs_tins: 'AT_LEAST_ONE_TIN_REQUIRED' },
  ],
  [
    'a second row without a country',
    { ...signed, carf_crs_tins: [residence, { country: '', tin: '', no_tin_reason: 1 }] },
    { 'carf_crs_tins.1.country': 'TAX_COUNTRY_REQUIRED', 'carf_crs_tins.1.tin': 'TIN_REQUIRED' },
  ],
  [
    'a signature without a name',
    { carf_crs_tins: [residence], carf_crs_signature: { date: 5 } },
    { 'carf_crs_signature.name': 'SIGNATORY_NAME_REQUIRED' },
  ],
  [
    'a blank explanation',
    { ...signed, carf_crs_tins: [residence], carf_crs_tin_indicia: [{ country: 'JPN', reason: 1, explanation: ' ' }] },
    { 'carf_crs_tin_indicia.0.explanation': 'INDICIA_EXPLANATION_REQUIRED' },
  ],
])('tax information of %s', (_, answers, errors) => {
  expect(findErrors(schema, answers)).toEqual(errors);
});
