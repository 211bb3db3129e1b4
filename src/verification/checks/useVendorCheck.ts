import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { isZolvantError } from '../../api-client/connection/apiErrors.ts';
import type { VerificationStart } from '../../api-client/methods/verification.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { VerificationCheckRecord } from '../../api-client/types/verification.ts';
import { useSetting } from '../../config/useSetting';
import { findErrorMessage } from '../../errors/errorDictionary';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { setJumioErrorMessage } from './setJumioErrorMessage';

type WithoutLocale<Start> = Start extends unknown ? Omit<Start, 'locale'> : never;

/** What the user waits for: a page at another address than the latest one. */
type Awaited = { previousUrl: string | undefined; opensPage: boolean };

function explainRefusal(error: unknown): string | undefined {
  if (!isZolvantError(error)) return undefined;
  const text = findErrorMessage(error, { method: 'private/initialize_verification' });
  return text ?? setJumioErrorMessage({ codeError: error.code });
}

/**
 * A check on the vendor's page. The exchange gives the page's address in the check's record, some time after it has
 * agreed to the start. The page opens by itself only if the user has waited for it.
 */
export function useVendorCheck(type: VerificationStart['type'], record: VerificationCheckRecord | null) {
  const client = useZolvantClient();
  const actions = useActions();
  const analytics = useAnalytics();
  const [language] = useSetting('language');
  const isBusy = useIsUnderWay(`verification/${type}`);
  const isOver = record?.status === 'success' || record?.status === 'error';
  const jumioUrl = (!isOver && record?.url) || undefined;

  const [awaited, setAwaited] = useState<Awaited>();
  /** Stays the same while the page slides away, and when the check is over: the page has a last word to say. */
  const [pageUrl, setPageUrl] = useState('');
  const [isJumioOpen, setIsJumioOpen] = useState(false);
  /** Of the check that was started since the screen came into view. */
  const [ownUrl, setOwnUrl] = useState<string>();
  const [finishedUrl, setFinishedUrl] = useState<string>();
  const showPage = (address: string) => {
    setPageUrl(address);
    setIsJumioOpen(true);
  };
  if (awaited && jumioUrl && jumioUrl !== awaited.previousUrl) {
    setAwaited(undefined);
    setOwnUrl(jumioUrl);
    if (awaited.opensPage) showPage(jumioUrl);
  }

  // A screen out of view may not render any more, and sheets that close with it look like closed by the user
  const isInView = useRef(false);
  useFocusEffect(
    useCallback(() => {
      isInView.current = true;
      return () => {
        isInView.current = false;
        setAwaited(undefined);
        setIsJumioOpen(false);
        setOwnUrl(undefined);
      };
    }, []),
  );

  // The address proves as well as an answer that the exchange has agreed
  const confirm = useRef<(answer: unknown) => void>(undefined);
  useEffect(() => {
    if (ownUrl) confirm.current?.('ok');
  }, [ownUrl]);

  const start = async (check: WithoutLocale<VerificationStart>) => {
    if (!isInView.current || actions.isUnderWay(`verification/${type}`)) return;
    setAwaited({ previousUrl: jumioUrl, opensPage: true });
    analytics.trackEvent(`verification_${type}_verification_initialized`);
    const { status } = await actions.act({
      key: `verification/${type}/start`,
      request: (params: VerificationStart) =>
        Promise.race([
          client.initializeVerification(params),
          new Promise((resolve) => {
            confirm.current = resolve;
          }),
        ]),
      params: { ...check, locale: language ?? 'en' } as VerificationStart,
      explainRefusal,
    });
    if (status !== 'done') setAwaited(undefined);
  };

  return {
    /** Of the page on which the user can go on. */
    jumioUrl,
    pageUrl,
    isJumioOpen,
    /** From a press until the page is there, or has been given up. */
    isStarting: isBusy || awaited?.opensPage === true,
    /** A request for the check is under way. */
    isBusy,
    /** The vendor has what it asked for. A check that has just been started may be without a page as well. */
    isUploaded: jumioUrl === undefined ? record?.status === 'pending' && !awaited : jumioUrl === finishedUrl,
    start,
    openPage: () => jumioUrl && showPage(jumioUrl),
    /** The page may still come, but doesn't open any more. */
    stopWaiting: () => setAwaited((last) => last && { ...last, opensPage: false }),
    finish: () => {
      setFinishedUrl(pageUrl);
      setIsJumioOpen(false);
    },
    /** Returns whether the user has given up a check that was started during this visit. */
    closePage: (): boolean => {
      setIsJumioOpen(false);
      return isInView.current && jumioUrl !== undefined && jumioUrl === ownUrl;
    },
  };
}

export type VendorCheck = ReturnType<typeof useVendorCheck>;
