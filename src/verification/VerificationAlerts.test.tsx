/*
 * Checks which verification texts the home screen shows for a given set of exchange records. The
 * banner and the alerts are rendered together, because the banner has to give way when an alert
 * already says what to do. Each row logs in to a test app, sends its records as notifications and
 * compares the visible texts with the full expected list.
 */
import { act, render } from '@testing-library/react';
import { OPTION_LISTS } from '../../local-exchange/verification/optionLists';
import type {
  IndividualFormRecord,
  VerificationCheckRecord,
  VerificationStateRecord,
} from '../api-client/types/verification';
import { createTestApp } from '../testing/createTestApp';
import { VerificationAlerts } from './VerificationAlerts';
import { VerificationBanner } from './VerificationBanner';

/**
 * A record that a row leaves out is notified as undefined, as with the user whose answers have not
 * loaded.
 */
type Records = {
  state: VerificationStateRecord;
  level?: number | 'none';
  individual?: { user_info: IndividualFormRecord };
  id?: VerificationCheckRecord;
  residence?: VerificationCheckRecord;
};

const START = 'Start verification';
const FINISH = 'Finish verification';
const MISSING = 'Your verification has missing data';
const ID_UPLOADED = 'You have successfully uploaded your ID.';
const DOCUMENT_UPLOADED = 'You have successfully uploaded your documents.';
const FAILED = 'Your verification has failed';
const REFRESH = 'Complete Investor Classification Refresh';
const RETAIL = 'Retail Investor Classification';
/**
 * The result is filtered from this list, so a row must name its texts in this order: ID_UPLOADED
 * before RETAIL.
 */
const ALL = [START, FINISH, MISSING, ID_UPLOADED, DOCUMENT_UPLOADED, FAILED, REFRESH, RETAIL];

/**
 * The status_info makes the banner appear; the user in review has the same status without it and
 * sees nothing.
 */
const begun: VerificationStateRecord = { status: 'pending', status_info: 300 };
/**
 * At level 1 the checks aren't looked at unless a classification text is due. That is why the same
 * pending ID shows nothing for the verified user but ID_UPLOADED for the new classification.
 */
const verified = { state: { status: 'success' }, level: 1 };
/**
 * A pending ID check with a page is still to be done by the user; without one it counts as
 * uploaded.
 */
const page = 'https://id-check.example';
const halfFilled = { user_info: { first_name: 'Ann' } };

test.each<[string, Records, string[]]>([
  ['a new user', { state: { status: 'uninitialized' }, level: 'none', individual: { user_info: {} } }, [START]],
  ['a user whose answers have not loaded', { state: begun }, [FINISH]],
  ['a user with missing data', { state: begun, individual: halfFilled }, [MISSING]],
  ['an ID check that has begun', { state: begun, id: { status: 'pending', url: page } }, [FINISH]],
  ['an ID that was uploaded', { state: begun, id: { status: 'pending' } }, [ID_UPLOADED]],
  ['a cancelled ID check', { state: begun, id: { status: 'error', error_code: 6 } }, [FINISH]],
  ['an ID check that failed', { state: begun, id: { status: 'error', error_code: 2004 } }, [FAILED]],
  ['a document in review', { state: begun, residence: { status: 'error', error_code: 19 } }, [DOCUMENT_UPLOADED]],
  ['a user in review', { state: { status: 'pending' } }, []],
  ['a verified user', { ...verified, id: { status: 'pending' } }, []],
  [
    'a user whose ID has to be renewed',
    { ...verified, state: { status: 'success', id_refresh_required: true } },
    [FINISH],
  ],
  ['a classification in review', { ...verified, state: { status: 'pending', ic_refresh: {} } }, [REFRESH]],
  [
    'a new classification',
    {
      ...verified,
      state: { status: 'success', ic_refresh: { decision: 'retail_investor' } },
      id: { status: 'pending' },
    },
    [ID_UPLOADED, RETAIL],
  ],
  ['a completed review', { ...verified, state: { status: 'pending', ic_refresh: { completed_on: 5 } } }, []],
])('the home screen shows the alerts for %s', async (_, { level = 0, ...records }, expected) => {
  const app = createTestApp({
    'public/ui/kyc/get_enums': OPTION_LISTS,
    'public/list_exempted_zone_countries': [],
  });
  await app.logIn();
  const { container } = render(
    <>
      <VerificationBanner />
      <VerificationAlerts />
    </>,
    app,
  );
  app.notify('verification.level', { type: 'individual', level });
  for (const name of ['state', 'individual', 'id', 'residence'] as const) {
    app.notify(`verification.${name}`, records[name]);
  }
  // Lets the promises and renders set off by the notifications settle before the texts are read.
  await act(async () => {});
  // Comparing the whole list also proves that no other known text is visible.
  expect(ALL.filter((text) => container.textContent?.includes(text))).toEqual(expected);
});
