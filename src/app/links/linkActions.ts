import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { describeError, isZolvantError } from '../../api-client/connection/apiErrors';
import { claimReport } from '../../errors/failureReports';
import type { MessageId } from '../../i18n/messages/en';

/** How following a link ended, and what to tell the user. */
export type LinkOutcome = { message?: MessageId; isSuccess?: boolean; isError?: boolean };

const UNAUTHORIZED = 13009;
const ALREADY_LINKED = 13913;

export async function activateAccount(code: string | null, client: ZolvantClient): Promise<LinkOutcome> {
  if (!code) return {};
  try {
    await client.activateAccount({ code });
    return { message: 'activateAccount.Success', isSuccess: true };
  } catch (error) {
    console.info('The account was not activated:', describeError(error));
    return { message: 'activateAccount.error', isError: true };
  }
}

/** Accepts a broker's invitation, which the user then confirms on the screen of the brokers. */
export async function handleBrokerInvitation(broker_code: string | null, client: ZolvantClient): Promise<LinkOutcome> {
  if (!broker_code) return {};
  try {
    await client.editLinkedBroker({ broker_code, state: 'pending' });
    return { isSuccess: true };
  } catch (error) {
    console.info('The broker was not linked:', describeError(error));
    const code = isZolvantError(error) && error.code;
    // This error has its own text, which is shown anyway
    if (code === ALREADY_LINKED) return {};
    void claimReport(error);
    return { message: code === UNAUTHORIZED ? 'linkBroker.authenticationError' : 'linkBroker.error', isError: true };
  }
}
