/*
 * Shows a preview of a position's result in a bottom sheet and shares it as a PNG. The picture is
 * drawn twice from the same figures: once to fit the sheet, and once off-screen in the export
 * size, which is the copy that gets captured. Pressing the button waits for that copy's images,
 * captures it and passes the file on to be shared. A failure at any of these steps ends in one
 * report and one toast.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AffiliateProgramInfoRecord } from '../../api-client/types/records';
import { Button } from '../../design-system/buttons/Button';
import { useColumnMargin } from '../../design-system/layout/useColumnMargin';
import { VStack } from '../../design-system/layout/VStack';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { reportError } from '../../errors/reportError';
import { t } from '../../i18n/translate';
import { sharePicture } from '../../platform/sharing/sharePicture';
import { PICTURE_PIXEL, takePicture } from '../../platform/sharing/takePicture';
import { waitUntil } from '../../session/actions/waitUntil';
import { useCodeLoader } from '../../session/useCodeLoader';
import { useToast } from '../../store/toasts/useToast';
import { exportLayout, getPreviewLayout } from './canvasLayouts';
import type { SharedResult } from './SharedResult';
import { PICTURES, SharePNLCanvas } from './SharePNLCanvas';

interface SharePNLDrawerProps extends SharedResult, Pick<BottomSheetProps, 'isOpen' | 'onDismiss'> {
  /**
   * Null counts as not taking part.
   */
  affiliateProgramInfo: AffiliateProgramInfoRecord | null;
}

/** Shares a position's result as a picture. */
export function SharePNLDrawer({ isOpen, onDismiss, affiliateProgramInfo, ...result }: SharePNLDrawerProps) {
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} title={t('SharePNLDrawer.title')}>
      <Content result={result} isAffiliate={affiliateProgramInfo?.is_enabled === true} />
    </BottomSheet>
  );
}

/**
 * On each side of the sheet's content, so it is subtracted twice from the width.
 */
const SHEET_PADDING = 24;
const LOAD_TIMEOUT_MS = 5_000;

/**
 * Later changes of `result` have no effect until this is mounted anew, whereas `isAffiliate` stays
 * current.
 */
function Content({ result: latest, isAffiliate }: { result: SharedResult; isAffiliate: boolean }) {
  // The picture keeps the figures from when the sheet was opened
  const [result] = useState(latest);
  const { width, height } = useWindowDimensions();
  // A window 375 wide with a column margin of 0 leaves 375 - 2 × 24 = 327 for the preview.
  const previewWidth = width - 2 * (useColumnMargin() + SHEET_PADDING);
  const { showToast } = useToast();
  const loadCode = useCodeLoader();
  const canvas = useRef<ComponentRef<typeof View>>(null);
  // Counts loads of the off-screen copy's images, as the preview gets no `onPictureLoad`. A ref is
  // enough, since nothing drawn depends on it and `share` reads the current number while it waits.
  const loadedPictures = useRef(0);

  const [share, isBusy] = useSafeAsyncCallback(async () => {
    try {
      // A capture before both images are there would lack the background or the footer. `>=` still
      // holds if an image reports its load more than once.
      const isComplete = await waitUntil(() => loadedPictures.current >= PICTURES, LOAD_TIMEOUT_MS);
      // Thrown inside the `try`, so that a timeout is reported and shown like a failed capture.
      if (!isComplete) throw new Error('Its pictures did not load');
      const png = await loadCode(() => takePicture(canvas));
      await sharePicture(png, `zolvant-${result.instrumentName}-pnl.png`);
    } catch (error) {
      reportError('A result was not shared', error);
      showToast({ variant: 'error', bottomText: t('commonScreen.error.notCarriedOut') });
    }
  });

  // The off-screen copy is mounted along with the preview, so its images can load before the
  // button is pressed. Its parent has no height and takes no room in the stack of its own, while
  // `top: height` moves the copy down by a full window.
  return (
    <VStack space={2}>
      <Typography>{t('SharePNLDrawer.info')}</Typography>
      <SharePNLCanvas result={result} isAffiliate={isAffiliate} layout={getPreviewLayout(previewWidth)} />
      {/* Rendered off-screen, as it is larger than the screen */}
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.place}>
        <View style={[styles.hidden, { top: height }]}>
          <SharePNLCanvas
            ref={canvas}
            result={result}
            isAffiliate={isAffiliate}
            layout={exportLayout}
            scale={PICTURE_PIXEL}
            onPictureLoad={() => loadedPictures.current++}
          />
        </View>
      </View>
      <Button variant="secondary" icon="share" isDisabled={isBusy} onPress={() => void share()} testID="SharePNL.share">
        {t('SharePNLDrawer.share')}
      </Button>
    </VStack>
  );
}

const styles = StyleSheet.create({ place: { height: 0 }, hidden: { position: 'absolute' } });
