import type { SecurityKeyRequirement } from '../../api-client/types/security.ts';

/** Whether the exchange asks for a second factor in place of doing what was asked. After a confirmation: a failure. */
export function isSecurityKeyRequirement(answer: unknown): answer is SecurityKeyRequirement {
  return typeof answer === 'object' && answer !== null && 'security_key_authorization_required' in answer;
}
