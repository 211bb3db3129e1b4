import { act, render } from '@testing-library/react';
import { OPTION_LISTS } from '../../local-exchange/verification/optionLists.ts';
import type {
  IndividualFormRecord,
  VerificationCheckRecord,
  VerificationStateRecord,
} from '../api-client/types/verification.ts';
import { createTestApp } from '../testing/createTestApp';
import { VerificationAlerts } from './VerificationAlerts';
import { VerificationBanner } from './VerificationBanner';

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
const ALL = [START, FINISH, MISSING, ID_UPLOADED, DOCUMENT_UPLOADED, FAILED, REFRESH, RETAIL];

const begun: VerificationStateRecord = { status: 'pending', status_info: 300 };
const verified = { state: { status: 'success' }, level: 1 };
const page = 'https://id-check.example';
const halfFilled = { user_info: { first_name: 'Ann' } };

test.each<[string, Records, string[]]>([
  ['a new user', { state: { status: 'uninitialized' }, level: 'none', individual: { user_info: {} } }, [START]],
  ['one whose answers have not come', { state: begun }, [FINISH]],
  ['one with missing data', { state: begun, individual: halfFilled }, [MISSING]],
  ['an ID check that has begun', { state: begun, id: { status: 'pending', url: page } }, [FINISH]],
  ['an ID that was uploaded', { state: begun, id: { status: 'pending' } }, [ID_UPLOADED]],
  ['an ID check that was given up', { state: begun, id: { status: 'error', error_code: 6 } }, [FINISH]],
  ['an ID check that failed', { state: begun, id: { status: 'error', error_code: 2004 } }, [FAILED]],
  ['a document in review', { state: begun, residence: { status: 'error', error_code: 19 } }, [DOCUMENT_UPLOADED]],
  ['somebody in review', { state: { status: 'pending' } }, []],
  ['a verified user', { ...verified, id: { status: 'pending' } }, []],
  [
    'one whose ID has to be renewed',
    { ...verified, state: { status: 'success', id_refresh_required: true } },
    [FINISH],
  ],
  ['a new classification', { ...verified, state: { status: 'pending', ic_refresh: {} } }, [REFRESH]],
  [
    'one that is decided',
    {
      ...verified,
      state: { status: 'success', ic_refresh: { decision: 'retail_investor' } },
      id: { status: 'pending' },
    },
    [ID_UPLOADED, RETAIL],
  ],
  ['one that is complete', { ...verified, state: { status: 'pending', ic_refresh: { completed_on: 5 } } }, []],
])('home says what concerns %s', async (_, { level = 0, ...records }, expected) => {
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
  await act(async () => {});
  expect(ALL.filter((text) => container.textContent?.includes(text))).toEqual(expected);
});
