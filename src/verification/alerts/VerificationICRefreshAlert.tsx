/*
 * Turns the state of the classification review into the key of a text, then shows the title and
 * description under that key in a neutral alert. The key is undefined when there is nothing to
 * tell, so callers check it before rendering.
 */
import type { VerificationStateRecord } from '../../api-client/types/verification';
import { Alert } from '../../design-system/status/Alert';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

const TEXTS = {
  ic_refresh_pending: ['ICRefreshAlert.pendingTitle', 'ICRefreshAlert.pendingDescription'],
  ic_refresh_retail_investor: ['ICRefreshAlert.retailTitle', 'ICRefreshAlert.retailDescription'],
  ic_refresh_retail_investor_and_panama_migration: [
    'ICRefreshAlert.retailAndPanamaTitle',
    'ICRefreshAlert.retailAndPanamaDescription',
  ],
  ic_refresh_retail_investor_and_spot_only: [
    'ICRefreshAlert.retailAndSpotOnlyTitle',
    'ICRefreshAlert.retailAndSpotOnlyDescription',
  ],
} as const satisfies Record<string, [title: MessageId, description: MessageId]>;

type RefreshKind = keyof typeof TEXTS;

/** Which text to show about the review of the investor classification, if any. */
export function findRefreshKind({ status, ic_refresh }: VerificationStateRecord): RefreshKind | undefined {
  if (!ic_refresh || ic_refresh.completed_on) return undefined;
  // Without a decision there is only something to tell while the verification is pending.
  if (!ic_refresh.decision) return status === 'pending' ? 'ic_refresh_pending' : undefined;
  // A decision of "retail_investor" gives "ic_refresh_retail_investor", so the keys of TEXTS must
  // keep this prefix.
  const kind = `ic_refresh_${ic_refresh.decision}` as const;
  // A decision without a text shows no alert, where a blind lookup would fail on destructuring.
  return kind in TEXTS ? kind : undefined;
}

export function VerificationICRefreshAlert({ variant }: { variant: RefreshKind }) {
  const [title, description] = TEXTS[variant];
  return <Alert variant="neutral" iconName="informationCircle" title={t(title)} description={t(description)} />;
}
