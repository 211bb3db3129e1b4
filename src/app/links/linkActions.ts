import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { describeError, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import { claimReport } from '../../errors/failureReports';
import type { MessageId } from '../../i18n/messages/en';

/** How the request of a link ended, and what the user reads about it. */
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

/** Takes up a broker's invitation; the user confirms it on the screen of the brokers. */
export async function handleBrokerInvitation(broker_code: string | null, client: ZolvantClient): Promise<LinkOutcome> {
  if (!broker_code) return {};
  try {
    await client.editLinkedBroker({ broker_code, state: 'pending' });
    return { isSuccess: true };
  } catch (error) {
    console.info('The broker was not linked:', describeError(error));
    const code = isZolvantError(error) && error.code;
    // The dictionary of errors has a text of its own for it, which shows anyway
    if (code === ALREADY_LINKED) return {};
    void claimReport(error);
    return { message: code === UNAUTHORIZED ? 'linkBroker.authenticationError' : 'linkBroker.error', isError: true };
  }
}
