/*
 * Turns a layout's font sizes into ready text styles in px.
 */
import { useMemo } from 'react';
import type { CanvasLayout } from './canvasLayouts';

export type CanvasFont = { fontFamily: string; fontSize: number };

/** The fonts of a layout, with `scale` px for each of its units. */
export function useCanvasFonts(sizes: CanvasLayout['fontSizes'], scale: number) {
  // The result is kept while `sizes` is the same object. `getPreviewLayout` builds a new layout at
  // each call but reuses one `fontSizes` object, so the preview's fonts are kept too.
  return useMemo(() => {
    // Weight is chosen by font family, such as `Roboto-Bold`. A size of 0 stays 0 at any scale.
    const font = (cut: 'Regular' | 'Medium' | 'Bold', size: number): CanvasFont => ({
      fontFamily: `Roboto-${cut}`,
      fontSize: size * scale,
    });
    return {
      fontRoi: font('Bold', sizes.roiFontSize),
      fontRoiSubtitle: font('Regular', sizes.roiSubtitleFontSize),
      fontInstrumentName: font('Bold', sizes.instrumentNameFontSize),
      fontPnl: font('Bold', sizes.pnlFontSize),
      fontLabel: font('Regular', sizes.labelFontSize),
      fontPrice: font('Medium', sizes.priceFontSize),
      fontFooter: font('Bold', sizes.footerFontSize),
      fontFooter2: font('Bold', sizes.footerFontSize2),
      fontCreated: font('Regular', sizes.createdFontSize),
    };
  }, [sizes, scale]);
}
