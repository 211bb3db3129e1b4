/*
 * Tests who is offered the affiliate program, who counts as enabled, and what enabling it does.
 * `start` logs in to a test app with prepared answers, renders the hook and returns the answers as
 * well, so that a test can change them for later requests.
 */
import { act, renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { useCountryOfResidence } from '../../verification/useCountryOfResidence';
import { useAffiliateProgram } from '../useAffiliateProgram';

const NEW = { is_enabled: false, payment_share_enabled: false, links_enabled: false, previously_enabled: false };

/**
 * `info` is a plain object because one case leaves flags out.
 */
const start = async (country: string | null, info: object) => {
  const answers = {
    '/private/get_kyc_country': country,
    'public/list_affiliate_restricted_countries': ['USA', 'country_of_residence_not_set'],
    'private/get_affiliate_program_info': info as unknown,
    'private/enable_affiliate_program': 'ok',
  };
  const app = createTestApp(answers);
  await app.logIn();
  const { result } = renderHook(() => useAffiliateProgram(useCountryOfResidence()), app);
  await until(() => result.current.affiliateProgramInfo);
  // The program's info can arrive before the country or the restricted list; this lets pending
  // updates settle before the checks.
  await act(async () => {});
  return { answers, app, result };
};

// Having taken part before outweighs the country, and shared payments alone are enough to count as
// enabled.
test.each<[what: string, country: string | null, info: object, isAvailable: boolean, isEnabled: boolean]>([
  ['elsewhere', 'NLD', NEW, true, false],
  ['in a country without it', 'USA', NEW, false, false],
  ['in no known country', null, NEW, false, false],
  ['for whoever took part before', 'USA', { ...NEW, previously_enabled: true }, true, false],
  ['when a flag is missing', 'USA', { is_enabled: false, payment_share_enabled: false }, true, false],
  ['with shared payments', 'NLD', { ...NEW, payment_share_enabled: true }, true, true],
])('the affiliate program %s', async (_, country, info, isAvailable, isEnabled) => {
  const { result } = await start(country, info);
  expect(result.current).toMatchObject({
    isAvailableInResidenceCountry: isAvailable,
    isAffiliateProgramEnabled: isEnabled,
  });
});

test('enabling it shows once the exchange has done so', async () => {
  const { answers, result } = await start('NLD', NEW);
  // The answer to enabling is a mere "ok", so the new flag can reach the hook only through another
  // request for the info.
  answers['private/get_affiliate_program_info'] = { ...NEW, is_enabled: true };
  await act(() => result.current.enableAffiliateProgram());
  expect(result.current.affiliateProgramInfo?.is_enabled).toBe(true);

  // `Object.assign` gets round the type of `answers`, where this entry is a string. The refusal
  // must reach the caller instead of being swallowed.
  Object.assign(answers, { 'private/enable_affiliate_program': () => Promise.reject(new Error('refused')) });
  await expect(result.current.enableAffiliateProgram()).rejects.toThrow('refused');
});
