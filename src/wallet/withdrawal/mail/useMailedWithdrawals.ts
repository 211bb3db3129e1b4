import { useEffect, useRef, useState } from 'react';
import { errorReason, isNotSentError, isZolvantError } from '../../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import type { WithdrawalRecord } from '../../../api-client/types/wallet';
import { t } from '../../../i18n/translate';
import {
  type IncomingLink,
  returnLink,
  takeLink,
  useWaitingLinks,
  waitingLinks,
} from '../../../platform/links/incomingLinks';
import { useActions } from '../../../session/actions/ActionsContext';
import { useIsNavigationBlocked } from '../../../session/useIsNavigationBlocked';
import { useAppSelector } from '../../../store/hooks';
import { isConnectedSelector } from '../../../store/selectors/inventorySelectors';
import { useToast } from '../../../store/toasts/useToast';
import { transferAndWithdrawalFormatter } from '../../transferAndWithdrawalFormatter';
import { useWalletRequest } from '../../useWalletRequest';

/** A withdrawal that the user is asked to confirm. `code` comes from the link in the e-mail. */
export type MailedWithdrawal = WithdrawalRecord & { code: string };

type Result = 'confirmed' | 'cancelled';

const CONFIRM = 'withdraw';
const CANCEL = 'withdraw_cancel';

const READ_AGAIN_MS = 3000;

const explainRefusal = (error: unknown) => (isZolvantError(error) ? errorReason(error) : undefined);

/**
 * Handles the links in e-mails about withdrawals. A link that cancels takes effect at once. A link that confirms asks
 * the user first, one withdrawal at a time.
 */
export function useMailedWithdrawals() {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const { act } = useActions();
  const { send, isSending } = useWalletRequest('answerWithdrawalMail');
  useWaitingLinks();
  const isBlocked = useIsNavigationBlocked();
  const isConnected = useAppSelector(isConnectedSelector);
  const [asked, setAsked] = useState<MailedWithdrawal>();
  /** Results that the user hasn't closed yet, the latest last. A cancellation must not replace a confirmation. */
  const [results, setResults] = useState<Result[]>([]);
  const result = results.at(-1);
  const reading = useRef<IncomingLink>(undefined);
  const [, setReadAgain] = useState({});

  const showState = ({ state }: WithdrawalRecord) =>
    showToast({
      topText: t('TransactionDetailsHeader.withdrawalDetails'),
      bottomText: transferAndWithdrawalFormatter('withdrawal', state),
    });

  /** Does nothing while another answer is being sent. */
  const answer = async (code: string, approve: boolean, link?: IncomingLink) => {
    const wanted: Result = approve ? 'confirmed' : 'cancelled';
    let found: WithdrawalRecord | undefined;
    const read = async () => {
      found = await client.getWithdrawal({ code });
    };
    const { status } = await send({
      request: async (params: { code: string; approve: boolean }) => {
        if (link) takeLink(link);
        try {
          return await client.confirmWithdrawal(params);
        } catch (error) {
          if (link && isNotSentError(error)) returnLink(link);
          throw error;
        }
      },
      params: { code, approve },
      // A link has no button to press again, so its request waits for a connection
      longestWaitMs: link && Number.POSITIVE_INFINITY,
      explainRefusal,
      reload: read,
      unansweredText: null,
    });
    if (status === 'notSent') return;
    // If the user logged in while the request was pending, its answer was dropped, though the code alone gives access
    if (status === 'unanswered' && !found) await read().catch(() => {});
    // Whatever the outcome, don't ask again
    setAsked((current) => (current?.code === code ? undefined : current));
    if (status === 'done' || found?.state === wanted)
      setResults((before) => [...before.filter((other) => other !== wanted), wanted]);
    else if (found) showState(found);
    else if (status === 'unanswered') {
      showToast({ variant: 'error', bottomText: t('commonScreen.error.noAnswer'), persistent: true });
    }
  };

  const ask = async (link: IncomingLink, code: string) => {
    reading.current = link;
    const outcome = await act({
      request: client.getWithdrawal,
      params: { code },
      longestWaitMs: Number.POSITIVE_INFINITY,
      explainRefusal,
      unansweredText: null,
    });
    if (outcome.status !== 'done' && outcome.status !== 'refused') {
      await new Promise((resolve) => setTimeout(resolve, READ_AGAIN_MS));
      reading.current = undefined;
      setReadAgain({});
      return;
    }
    reading.current = undefined;
    takeLink(link);
    if (outcome.status === 'refused') return;
    if (outcome.answer.state === 'unconfirmed') setAsked({ ...outcome.answer, code });
    else showState(outcome.answer);
  };

  // Runs after every render, since everything that a link can wait for causes one
  useEffect(() => {
    if (isBlocked || !isConnected) return;
    // Read again, as a link from this render may have been taken by the time the effect runs
    const links = waitingLinks();
    const cancellation = links.find(({ action }) => action === CANCEL);
    if (cancellation && !isSending) {
      if (cancellation.code) void answer(cancellation.code, false, cancellation);
      else takeLink(cancellation);
    }
    const question = links.find(({ action }) => action === CONFIRM);
    // The user opened the same link again while its question was still open
    if (question?.code && question.code === asked?.code) takeLink(question);
    else if (question && !reading.current && !asked && !result) {
      if (question.code) void ask(question, question.code);
      else takeLink(question);
    }
  });

  return {
    asked,
    result,
    isSending,
    confirm: () => asked && void answer(asked.code, true),
    close: () => setAsked(undefined),
    closeResult: () => setResults((before) => before.slice(0, -1)),
  };
}
