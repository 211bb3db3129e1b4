/*
 * Runs useVerificationForm in a test app whose submit request stays pending until the test answers
 * or refuses it. openForm logs a user in, renders the form and returns helpers that type, save,
 * deliver a stored record or remount the form. The tests follow a draft from typing through
 * sending until it is dropped on success, kept after a refusal or discarded on closing.
 */
import { act, renderHook } from '@testing-library/react';
import { Fragment } from 'react';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { createTestApp } from '../../testing/createTestApp';
import { type Schema, unless } from './Schema';
import { useVerificationForm } from './useVerificationForm';

type Answers = { city?: string; postcode?: string };

const SUBMIT = 'private/submit_individual_form';
/**
 * Only the city has a rule, so a form without a postcode is still valid.
 */
const schema: Schema<Answers> = { city: ({ city }) => unless(city, 'accountScreen.verification.required.city') };

async function openForm(initial: Answers = {}) {
  const sent: unknown[] = [];
  // Each request puts a new promise here, so answer and refuse settle the latest request. No
  // request waits for this first one.
  let answer = Promise.withResolvers<string>();
  const app = createTestApp({
    [SUBMIT]: (params: unknown) => {
      sent.push(params);
      answer = Promise.withResolvers();
      return answer.promise;
    },
  });
  await app.logIn(5);
  // Used as the key of the wrapper's Fragment: a new number makes React discard the form with its
  // own state, such as the touched fields, while drafts in the app's store can outlive it.
  let visits = 0;
  const open = () =>
    renderHook(({ stored }) => useVerificationForm<Answers>({ name: 'address', stored, schema }), {
      // Remounts the form while the app keeps running
      wrapper: ({ children }) => app.wrapper({ children: <Fragment key={visits}>{children}</Fragment> }),
      initialProps: { stored: initial },
    });
  const form = open();
  act(() => void app.store.dispatch(inventoryActions.setConnectionState(true)));

  return {
    ...app,
    sent,
    open,
    // A getter, so that each access sees the latest render. A copy taken before a step would keep
    // the old values.
    get form() {
      return form.result.current;
    },
    type: (city: string) => act(() => form.result.current.textField('city').onChangeText(city)),
    receive: (stored: Answers) => form.rerender({ stored }),
    reopen: () => {
      visits++;
      form.rerender({ stored: initial });
    },
    // The promise of save isn't awaited, because it settles only after answer or refuse, and the
    // test would hang here.
    save: () =>
      act(async () => {
        const { changes, save } = form.result.current;
        void save({ answers: changes, successText: 'Saved' });
      }),
    answer: () => act(async () => answer.resolve('ok')),
    refuse: () => act(async () => answer.reject({ code: 10000, message: 'refused' })),
  };
}

test('a record that arrives later fills the fields that the user has not changed', async () => {
  const app = await openForm();
  app.type('Lima');
  app.receive({ city: 'Cusco', postcode: '15001' });
  expect(app.form.values).toEqual({ city: 'Lima', postcode: '15001' });
  expect(app.form.changes).toEqual({ city: 'Lima' });
});

test('the answers are sent once; the form is locked meanwhile and closes afterwards', async () => {
  const app = await openForm();
  app.type('Lima');
  await app.save();
  await app.save();
  app.type('Cusco');
  expect([app.sent, app.form.values.city, app.form.canSave]).toEqual([[{ city: 'Lima' }], 'Lima', false]);
  await app.answer();
  expect([app.sent.length, app.goBack.mock.calls.length, app.form.changes]).toEqual([1, 1, {}]);
});

test('after a refusal the answers can be sent again', async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  const app = await openForm();
  app.type('Lima');
  await app.save();
  await app.refuse();
  expect([app.form.canSave, app.form.values.city, app.goBack.mock.calls.length]).toEqual([true, 'Lima', 0]);
  await app.save();
  expect(app.sent).toEqual([{ city: 'Lima' }, { city: 'Lima' }]);
});

// Without the focus, save skips goBack but still drops the draft.
test('a successful save does not close another screen that the user has opened meanwhile', async () => {
  const app = await openForm();
  app.type('Lima');
  await app.save();
  app.setFocus(false);
  await app.answer();
  expect([app.goBack.mock.calls.length, app.form.changes]).toEqual([0, {}]);
});

// The refusal arrives after the sending form has been remounted, yet 'Lima' is still there to be
// sent again. The second save is accepted after another remount and clears the draft, which leaves
// two requests and no changes.
test('sent answers are kept until they are accepted, even if the user leaves the form', async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  const app = await openForm();
  app.type('Lima');
  await app.save();
  app.reopen();
  await app.refuse();
  app.reopen();
  expect([app.form.values.city, app.form.canSave]).toEqual(['Lima', true]);
  await app.save();
  app.reopen();
  await app.answer();
  expect([app.sent.length, app.form.changes]).toEqual([2, {}]);
});

// The first save only marks the empty city. Once the stored record brings 'Lima', the form is
// valid but has no changes, so the second save goes back without a request.
test('nothing is sent without a change, and missing answers are marked first', async () => {
  const app = await openForm();
  expect(app.form.textField('city').isInvalid).toBe(false);
  await app.save();
  expect([app.form.textField('city').isInvalid, app.goBack.mock.calls.length]).toEqual([true, 0]);
  app.receive({ city: 'Lima' });
  await app.save();
  expect([app.sent, app.goBack.mock.calls.length]).toEqual([[], 1]);
});

// Closing the second copy leaves the draft alone, as the first is still mounted. Reopening then
// unmounts the last copy, and the unsent draft goes with it.
test('a draft is discarded once its form is closed in all tabs, and other users never see it', async () => {
  const app = await openForm();
  app.type('Lima');
  app.open().unmount();
  expect(app.form.values.city).toBe('Lima');
  app.reopen();
  expect(app.form.values.city).toBeUndefined();

  app.type('Lima');
  app.logOut();
  await app.logIn(7);
  expect(app.form.values.city).toBeUndefined();
});
