import type { SecurityKeyRequirement } from '../../api-client/types/security';

/**
 * Whether the exchange asks for a second factor instead of carrying out the request. If it asks again after a
 * confirmation, the request has failed.
 */
export function isSecurityKeyRequirement(answer: unknown): answer is SecurityKeyRequirement {
  return typeof answer === 'object' && answer !== null && 'security_key_authorization_required' in answer;
}
