import type { SecurityKeyAssignment, SecurityKeyRecord } from '../../api-client/types/security';

export type AccountRules = { allowBackend: boolean; isMandatoryTfaEnabled: boolean };

type NonRemovableReason = 'min-one-key-required-in-account' | 'no-other-keys-have-required-assignments';

/** The assignments that at least one key of the account must have. */
export function getRequiredAssignments({ allowBackend, isMandatoryTfaEnabled }: AccountRules): SecurityKeyAssignment[] {
  return [
    ...(allowBackend ? (['admin'] as const) : []),
    'account',
    ...(isMandatoryTfaEnabled ? (['wallet', 'login'] as const) : []),
  ];
}

const getSecurityKeysAssignments = (securityKeys: SecurityKeyRecord[]) =>
  new Set(securityKeys.flatMap(({ assignments = [] }) => assignments.map(({ assignment }) => assignment)));

/** Why a key can't be removed; undefined if it can. The other keys must cover all required assignments. */
export function getNonRemovableReasonForSecurityKey({
  securityKey,
  securityKeys,
  ...rules
}: AccountRules & { securityKey: SecurityKeyRecord; securityKeys: SecurityKeyRecord[] }):
  | NonRemovableReason
  | undefined {
  const others = securityKeys.filter(({ id }) => id !== securityKey.id);
  if (others.length === 0) return rules.isMandatoryTfaEnabled ? 'min-one-key-required-in-account' : undefined;
  const held = getSecurityKeysAssignments(others);
  const isGuarded = getRequiredAssignments(rules).every((assignment) => held.has(assignment));
  return isGuarded ? undefined : 'no-other-keys-have-required-assignments';
}

/** Whether the assignment can be taken away from a key that has it. The app doesn't use it. */
export function isAssignmentRemovable({
  assignment,
  securityKeys,
  ...rules
}: AccountRules & { assignment: SecurityKeyAssignment; securityKeys: SecurityKeyRecord[] }): boolean {
  if (!getRequiredAssignments(rules).includes(assignment)) return true;
  const holders = securityKeys.filter((key) => getSecurityKeysAssignments([key]).has(assignment));
  return holders.length > 1;
}
