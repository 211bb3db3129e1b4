import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { isZolvantError } from '../../api-client/connection/apiErrors';
import type { VerificationStart } from '../../api-client/methods/verification';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { VerificationCheckRecord } from '../../api-client/types/verification';
import { useSetting } from '../../config/useSetting';
import { findErrorMessage } from '../../errors/errorDictionary';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { setJumioErrorMessage } from './setJumioErrorMessage';

type WithoutLocale<Start> = Start extends unknown ? Omit<Start, 'locale'> : never;

/** Set while waiting for a page whose address differs from the previous one. */
type Awaited = { previousUrl: string | undefined; opensPage: boolean };

function explainRefusal(error: unknown): string | undefined {
  if (!isZolvantError(error)) return undefined;
  const text = findErrorMessage(error, { method: 'private/initialize_verification' });
  return text ?? setJumioErrorMessage({ codeError: error.code });
}

/**
 * A check on the vendor's page. The exchange accepts the start first and sends the page's address later, in the check's
 * record. The page opens by itself only if the user is still waiting for it.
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
  /** Kept while the page slides away and after the check has ended, as the page may still report its result. */
  const [pageUrl, setPageUrl] = useState('');
  const [isJumioOpen, setIsJumioOpen] = useState(false);
  /** The page of a check that was started since the screen got the focus. */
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

  // A screen without the focus may stop rendering, and its sheets then seem to be closed by the user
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

  // A new address proves that the start was accepted, even if the answer to the request is late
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
    /** The address of the page on which the user can continue. */
    jumioUrl,
    pageUrl,
    isJumioOpen,
    /** True from the press until the page opens or the user stops waiting. */
    isStarting: isBusy || awaited?.opensPage === true,
    /** True while a request about this check is pending. */
    isBusy,
    /** Whether the vendor has the document. A check that was just started has no page yet either. */
    isUploaded: jumioUrl === undefined ? record?.status === 'pending' && !awaited : jumioUrl === finishedUrl,
    start,
    openPage: () => jumioUrl && showPage(jumioUrl),
    /** The page may still arrive, but no longer opens by itself. */
    stopWaiting: () => setAwaited((last) => last && { ...last, opensPage: false }),
    finish: () => {
      setFinishedUrl(pageUrl);
      setIsJumioOpen(false);
    },
    /** Returns whether the user gave up a check that they had started during this visit. */
    closePage: (): boolean => {
      setIsJumioOpen(false);
      return isInView.current && jumioUrl !== undefined && jumioUrl === ownUrl;
    },
  };
}

export type VendorCheck = ReturnType<typeof useVendorCheck>;
