import { useCallback } from 'react';
import { t } from '../../i18n/translate';
import { readClipboard, writeClipboard } from '../../platform/clipboard/clipboard';
import type { ToastData } from '../../store/toasts/ToastData';
import { useToast } from '../../store/toasts/useToast';

type Copied = string | number | boolean | null | undefined;

/** Copies and pastes. Both functions report the result in a toast and never reject. */
export function useClipboard() {
  const { showToast } = useToast();
  const say = useCallback(
    (variant: ToastData['variant'], bottomText: string) =>
      showToast({ variant, topText: t('copyToClipboard.systemNotification'), bottomText }),
    [showToast],
  );

  const saveToClipboard = useCallback(
    async (value: Copied): Promise<void> => {
      if (value === null || value === undefined) return;
      try {
        await writeClipboard(String(value));
      } catch {
        // Otherwise users would paste what they copied before, perhaps another address
        say('error', t('copyToClipboard.copyFailed'));
        return;
      }
      say('system', t('copyToClipboard.savedToClipboard'));
    },
    [say],
  );

  /** The clipboard's text, "" when it holds none, null when it can't be read. */
  const getStringFromClipboard = useCallback(async (): Promise<string | null> => {
    const text = await readClipboard();
    if (text === null) say('error', t('copyToClipboard.pasteFailed'));
    else say('system', t('copyToClipboard.pastedFromClipboard'));
    return text;
  }, [say]);

  return { saveToClipboard, getStringFromClipboard };
}
