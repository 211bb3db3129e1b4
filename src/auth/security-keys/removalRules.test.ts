/*
 * Checks the removal rules, first for whole keys and then for single assignments. Each table row
 * describes an account by what its keys hold, and every key is judged against the full set.
 */
import type { SecurityKeyAssignment } from '../../api-client/types/security';
import { getNonRemovableReasonForSecurityKey, isAssignmentRemovable } from './removalRules';

const ALL: SecurityKeyAssignment[] = ['account', 'wallet', 'login'];

/**
 * `map` passes the index as `id`, so ids are distinct within a row. The rule depends on that, as
 * it finds the other keys by comparing ids.
 */
const toKey = (held: SecurityKeyAssignment[], id: number) => ({
  id,
  name: `Key-${id}`,
  type: 'tfa',
  timestamp: 0,
  assignments: held.map((assignment) => ({ assignment })),
});

// `removable` has one letter per key: "r" if it may be removed
test.each<[removable: string, isMandatoryTfaEnabled: boolean, allowBackend: boolean, ...SecurityKeyAssignment[][]]>([
  ['r', false, false, ALL],
  ['-', true, false, ALL],
  ['-r', true, false, ALL, ['login']],
  ['rr', true, false, ALL, ALL],
  ['rrr', true, false, ALL, ['account'], ['wallet', 'login']],
  ['--', false, false, ['wallet'], ['login']],
  ['-r', false, true, ['account', 'admin'], ['account']],
])('%s: mandatory second factor %s, back-end access %s, keys %j %j', (removable, mandatory, allowBackend, ...held) => {
  const securityKeys = held.map(toKey);
  const rules = { allowBackend, isMandatoryTfaEnabled: mandatory };
  // In the third row, removing the first key would leave only login, so it gives "-". Removing the
  // second leaves all three assignments, so it gives "r".
  const found = securityKeys.map((securityKey) =>
    getNonRemovableReasonForSecurityKey({ securityKey, securityKeys, ...rules }) ? '-' : 'r',
  );
  expect(found.join('')).toBe(removable);
});

test('only a required assignment can not be removed from its last key', () => {
  const securityKeys = [ALL, ['login'] as const].map((held, id) => toKey([...held], id));
  const removable = (isMandatoryTfaEnabled: boolean) =>
    ALL.filter((assignment) =>
      isAssignmentRemovable({ assignment, securityKeys, allowBackend: false, isMandatoryTfaEnabled }),
    );
  // Login has two holders and can always go. Wallet has one, so it can go only while it isn't
  // required. Account is always required and has one holder, so it is in neither list.
  expect(removable(false)).toEqual(['wallet', 'login']);
  expect(removable(true)).toEqual(['login']);
});
